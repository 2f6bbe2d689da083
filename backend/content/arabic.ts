/** What the demo's data say, for those that have it in English alone. Names of products stay. */
export const arabicContent: Partial<Record<string, string>> = {
  // Rewards and offers
  'One case, free with your next order.': 'صندوق واحد مجانًا مع طلبك التالي.',
  '$10 off your next order': 'خصم $10 على طلبك التالي',
  '$25 off your next order': 'خصم $25 على طلبك التالي',
  'Taken off the total of an order of your choice within 60 days.':
    'يُخصم من إجمالي طلب تختاره خلال 60 يومًا.',
  'Trevalo voucher $50': 'قسيمة Trevalo بقيمة $50',
  'Good for anything in the range.': 'صالحة لكل المنتجات.',
  'Mobile top-up $20': 'شحن رصيد الهاتف $20',
  'A code for any prepaid number. It shows as soon as you have ordered it.':
    'رمز لأي رقم مسبق الدفع، يظهر فور طلبه.',
  'Cinema tickets for two': 'تذكرتا سينما',
  'Two seats on any day, with popcorn. The code is good for six months.':
    'مقعدان في أي يوم مع الفشار. الرمز صالح لستة أشهر.',
  'Fuel card $50': 'بطاقة وقود $50',
  'Grocery gift card $100': 'بطاقة هدايا للبقالة $100',
  'We send the code within two working days.': 'نرسل الرمز خلال يومي عمل.',
  'Counter display': 'حامل عرض للكاونتر',
  'Holds 24 bars and 12 bags next to the till. 40 cm wide, made of steel.':
    'يتسع لـ 24 لوحًا و12 كيسًا بجانب صندوق الدفع. عرضه 40 سم ومصنوع من الفولاذ.',
  'Counter cooler 50 L': 'ثلاجة كاونتر 50 لترًا',
  'Glass door, light inside, 45 cm wide. Keeps 60 cans at 4 degrees.':
    'باب زجاجي وإضاءة داخلية وعرض 45 سم. تحفظ 60 علبة عند 4 درجات.',
  'Shopping baskets, set of 10': 'سلال تسوق، طقم من 10',
  'Light and stackable, with soft handles.': 'خفيفة وقابلة للتكديس بمقابض ناعمة.',
  'Shop camera': 'كاميرا للمتجر',
  'Watch your store from your phone. With a month of recordings.':
    'راقب متجرك من هاتفك، مع تسجيلات لمدة شهر.',
  '$30 prepaid top-up': 'شحن مسبق الدفع $30',
  'Goes to the phone number of your choice, with the provider of your choice.':
    'يصل إلى رقم الهاتف الذي تختاره مع مزود الخدمة الذي تختاره.',
  'A case on us after five orders this month.': 'صندوق هدية منا بعد خمسة طلبات هذا الشهر.',
  'Visa gift card $100': 'بطاقة هدايا Visa بقيمة $100',
  'Pay with it wherever Visa is taken, with your phone or with a plastic card.':
    'ادفع بها حيث تُقبل Visa، بهاتفك أو ببطاقة بلاستيكية.',
  '20% off shop insurance': 'خصم 20% على تأمين المتجر',
  'From our partner Safeharbour. Show the code when you sign up.':
    'من شريكنا Safeharbour. أظهر الرمز عند التسجيل.',
  'Free month of bookkeeping': 'شهر مجاني من مسك الدفاتر',
  'Ledgerline sorts your invoices. The first month costs nothing.':
    'ترتب Ledgerline فواتيرك، والشهر الأول مجاني.',
  'Card payments at 0.9%': 'الدفع بالبطاقة مقابل 0.9%',
  'Tapwell takes cards and phones for less. The terminal is free for the first six months, and there is no contract to sign.':
    'تقبل Tapwell البطاقات والهواتف بتكلفة أقل. الجهاز مجاني لأول ستة أشهر، وبدون عقد.',
  'Two hours of help with your shop window': 'ساعتان من المساعدة في واجهة متجرك',
  'Brightside brings ideas, signs and lights. Pick a day that suits you on their page.':
    'تقدم Brightside الأفكار واللافتات والإضاءة. اختر يومًا يناسبك على صفحتهم.',

  // Groups of rewards
  'Free products': 'منتجات مجانية',
  Vouchers: 'قسائم',
  'Gift cards': 'بطاقات هدايا',
  'For your store': 'لمتجرك',
  Credit: 'رصيد',
  Bonus: 'إضافي',
  Offers: 'العروض',

  // Targets
  'Monthly target': 'هدف الشهر',
  'Order for $4,000 this month, whatever your customers like.':
    'اطلب بقيمة $4,000 هذا الشهر مما يحبه زبائنك.',
  'Step by step': 'خطوة بخطوة',
  'Every step of this month earns more points.': 'كل خطوة هذا الشهر تكسبك نقاطًا أكثر.',
  'Crunela champion': 'بطل Crunela',
  'Order Crunela for $600 this quarter. All flavours and sizes count.':
    'اطلب Crunela بقيمة $600 خلال ثلاثة أشهر. تُحتسب كل النكهات والأحجام.',
  'Pacera challenge': 'تحدي Pacera',
  'Join, then order Pacera sports drinks for $400 this quarter.':
    'انضم ثم اطلب مشروبات Pacera الرياضية بقيمة $400 خلال ثلاثة أشهر.',
  'Brelta ladder': 'سلّم Brelta',
  'Three steps with Brelta. The points of all steps add up.':
    'ثلاث خطوات مع Brelta، وتُجمع نقاط كل الخطوات.',
  'Orders count on the day on which you place them. Cancelled ones do not.':
    'تُحتسب الطلبات في يوم إرسالها، ولا تُحتسب الملغاة.',
};
