import type { CountryName } from '../../src/constants';
import type { LocalisedText } from '../../src/types/common';
import { createTranslator } from '../market';

const translate = createTranslator({
  '5 + 1 free': ['5 + 1 gratis', '5 + 1 مجانًا'],
  'Crunela 150 g': ['Crunela 150 g', 'Crunela ‏150 غ'],
  'Order 5 cases of one Crunela 150 g flavour and get a case of Barbecue 90 g free.': [
    'Pide 5 cajas de un mismo sabor de Crunela 150 g y llévate gratis una caja de Barbecue 90 g.',
    'اطلب 5 صناديق من نكهة واحدة من Crunela ‏150 غ واحصل على صندوق Barbecue ‏90 غ مجانًا.',
  ],
  'Up to 15% off': ['Hasta 15% de descuento', 'خصم حتى 15%'],
  'Pacera sports drinks': ['Bebidas deportivas Pacera', 'مشروبات Pacera الرياضية'],
  'The more you order the more you save: 5% from 4 cases, 8% from 8, 12% from 16. From 24 cases with 4 of Blue Glacier 750 ml it is 15%.':
    [
      'Cuanto más pides, más ahorras: 5% desde 4 cajas, 8% desde 8, 12% desde 16. Desde 24 cajas, con 4 de Blue Glacier 750 ml, es el 15%.',
      'كلما طلبت أكثر وفّرت أكثر: 5% من 4 صناديق، و8% من 8، و12% من 16. ومن 24 صندوقًا، منها 4 من Blue Glacier ‏750 مل، يصبح الخصم 15%.',
    ],
  'Free chips for movie night': ['Papas gratis para tu película', 'رقائق مجانية لليلة السينما'],
  'Brelta Cola & Tortano': ['Brelta Cola y Tortano', 'Brelta Cola وTortano'],
  'Order 2 cases of Brelta Cola 1.5 L with 2 cases of Tortano Nacho Cheese 150 g and get a case of Chilli & Lime 45 g free.':
    [
      'Pide 2 cajas de Brelta Cola 1,5 L con 2 cajas de Tortano Nacho Cheese 150 g y llévate gratis una caja de Chilli & Lime 45 g.',
      'اطلب صندوقين من Brelta Cola ‏1.5 لتر مع صندوقين من Tortano Nacho Cheese ‏150 غ واحصل على صندوق Chilli & Lime ‏45 غ مجانًا.',
    ],
  '60 extra points': ['60 puntos extra', '60 نقطة إضافية'],
  'Chalo iced tea': ['Té helado Chalo', 'شاي Chalo المثلج'],
  'Earn 60 points for every 3 cases of one Chalo 500 ml flavour, up to 300 points.': [
    'Gana 60 puntos por cada 3 cajas de un mismo sabor de Chalo 500 ml, hasta 300 puntos.',
    'اكسب 60 نقطة عن كل 3 صناديق من نكهة واحدة من Chalo ‏500 مل، حتى 300 نقطة.',
  ],
  '10% off': ['10% de descuento', 'خصم 10%'],
  'Pomela juices 1 L': ['Jugos Pomela 1 L', 'عصائر Pomela ‏1 لتر'],
  'Order 3 cases or more of one Pomela 1 L juice and save 10%.': [
    'Pide 3 cajas o más de un mismo jugo Pomela 1 L y ahorra el 10%.',
    'اطلب 3 صناديق أو أكثر من أحد عصائر Pomela ‏1 لتر ووفّر 10%.',
  ],
  '5% off in the app': ['5% de descuento en la app', 'خصم 5% في التطبيق'],
  'Voltari energy': ['Energizantes Voltari', 'مشروبات الطاقة Voltari'],
  'Save 5% on every case of Voltari that you order in the app.': [
    'Ahorra el 5% en cada caja de Voltari que pidas en la app.',
    'وفّر 5% على كل صندوق Voltari تطلبه في التطبيق.',
  ],
  'Choose your free chocolate': ['Elige tu chocolate gratis', 'اختر شوكولاتتك المجانية'],
  'Mavola chocolate 100 g': ['Chocolate Mavola 100 g', 'شوكولاتة Mavola ‏100 غ'],
  'For every 4 cases of Mavola 100 g you choose a case of bars: Milk, Mint or Caramel.': [
    'Por cada 4 cajas de Mavola 100 g eliges una caja de barras: Milk, Mint o Caramel.',
    'عن كل 4 صناديق من Mavola ‏100 غ تختار صندوق ألواح: Milk أو Mint أو Caramel.',
  ],
  'Mix 6, get 1 free': ['Combina 6 y llévate 1 gratis', 'شكّل 6 واحصل على 1 مجانًا'],
  'Quorna biscuits 200 g': ['Galletas Quorna 200 g', 'بسكويت Quorna ‏200 غ'],
  'Mix 6 cases of Quorna biscuits 200 g as you like and get a case of Ginger twin packs free.': [
    'Combina como quieras 6 cajas de galletas Quorna 200 g y llévate gratis una caja de Ginger.',
    'شكّل 6 صناديق من بسكويت Quorna ‏200 غ كما تحب واحصل على صندوق Ginger مجانًا.',
  ],
  '10 + 1 free': ['10 + 1 gratis', '10 + 1 مجانًا'],
  'All of Solara': ['Todo Solara', 'كل منتجات Solara'],
  'Mix 10 cases of Solara in any flavour and size and get a case of Lemon cans free.': [
    'Combina 10 cajas de Solara de cualquier sabor y tamaño y llévate gratis una caja de latas Lemon.',
    'شكّل 10 صناديق من Solara بأي نكهة وحجم واحصل على صندوق علب Lemon مجانًا.',
  ],
  '7% off together': ['7% de descuento en ambos', 'خصم 7% معًا'],
  'Ridgeway & Kiwanga': ['Ridgeway y Kiwanga', 'Ridgeway وKiwanga'],
  'Order 2 cases of Ridgeway 150 g with 2 cases of Kiwanga 250 ml cans and save 7% on both.': [
    'Pide 2 cajas de Ridgeway 150 g con 2 cajas de latas Kiwanga 250 ml y ahorra el 7% en ambas.',
    'اطلب صندوقين من Ridgeway ‏150 غ مع صندوقين من علب Kiwanga ‏250 مل ووفّر 7% على كليهما.',
  ],
  'Free nuts with $400': ['Frutos secos gratis desde $400', 'مكسرات مجانية مع طلب بقيمة 400$'],
  'Nutmere nuts': ['Frutos secos Nutmere', 'مكسرات Nutmere'],
  'Order Nutmere for $400 and get a case of Mixed Nuts 40 g free.': [
    'Pide $400 de Nutmere y llévate gratis una caja de Mixed Nuts 40 g.',
    'اطلب من Nutmere بقيمة 400$ واحصل على صندوق Mixed Nuts ‏40 غ مجانًا.',
  ],
  'Water on us': ['El agua va por nuestra cuenta', 'الماء علينا'],
  'Orders from $1,500': ['Pedidos desde $1,500', 'الطلبات من 1,500$'],
  'Order anything for $1,500 and we add a case of Aorani Still Water 600 ml.': [
    'Pide lo que quieras por $1,500 y agregamos una caja de Aorani Still Water 600 ml.',
    'اطلب ما تشاء بقيمة 1,500$ ونضيف صندوق Aorani Still Water ‏600 مل.',
  ],
  '100 extra points': ['100 puntos extra', '100 نقطة إضافية'],
  'Dulvera cookies 200 g': ['Galletas Dulvera 200 g', 'كوكيز Dulvera ‏200 غ'],
  'Mix 5 cases of Dulvera 200 g as you like and earn 100 points, up to 300 points.': [
    'Combina como quieras 5 cajas de Dulvera 200 g y gana 100 puntos, hasta 300 puntos.',
    'شكّل 5 صناديق من Dulvera ‏200 غ كما تحب واكسب 100 نقطة، حتى 300 نقطة.',
  ],
  '50 extra points': ['50 puntos extra', '50 نقطة إضافية'],
  'All of Poppel': ['Todo Poppel', 'كل منتجات Poppel'],
  'Earn 50 points for every 4 cases of Poppel popcorn, whichever you choose.': [
    'Gana 50 puntos por cada 4 cajas de palomitas Poppel, las que elijas.',
    'اكسب 50 نقطة عن كل 4 صناديق من فشار Poppel، أيًا كان اختيارك.',
  ],
  'A free drink with your chips': ['Una bebida gratis con tus papas', 'مشروب مجاني مع رقائقك'],
  'Stackaro tubes': ['Tubos Stackaro', 'علب Stackaro الأسطوانية'],
  'For every 6 cases of Stackaro you choose a case of cans: Cola, Orange or Pink Lemonade.': [
    'Por cada 6 cajas de Stackaro eliges una caja de latas: Cola, Orange o Pink Lemonade.',
    'عن كل 6 صناديق من Stackaro تختار صندوق علب: Cola أو Orange أو Pink Lemonade.',
  ],
  '$2 off each case': ['$2 menos por caja', 'خصم 2$ على كل صندوق'],
  'Haverly crackers 200 g': ['Galletas saladas Haverly 200 g', 'مقرمشات Haverly ‏200 غ'],
  'Mix 5 cases of Haverly crackers 200 g as you like and save $2 on each of them.': [
    'Combina como quieras 5 cajas de galletas saladas Haverly 200 g y ahorra $2 en cada una.',
    'شكّل 5 صناديق من مقرمشات Haverly ‏200 غ كما تحب ووفّر 2$ على كل منها.',
  ],
  'Welcome to Trevalo': ['Te damos la bienvenida a Trevalo', 'أهلًا بك في Trevalo'],
  '5% off everything': ['5% de descuento en todo', 'خصم 5% على كل شيء'],
  'As a new store you save 5% on your first order.': [
    'Por ser una tienda nueva ahorras el 5% en tu primer pedido.',
    'بصفتك متجرًا جديدًا توفّر 5% على طلبك الأول.',
  ],
});

/** A promotion's text in the languages of the country. Sizes such as "40 g" stay on one line. */
export function translateCampaignText(country: CountryName, text: string): LocalisedText {
  const entries = Object.entries(translate(country, text));
  return Object.fromEntries(
    entries.map(([code, wording]) => [
      code,
      wording?.replace(/(\d) (?=(?:k?g|ml|L|غ|مل)(?:\s|[.,)]|$))/g, '$1\u00a0'),
    ]),
  );
}
