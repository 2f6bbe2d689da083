import type { CountryName } from '../../src/constants';
import type { LocalisedText } from '../../src/state/global/types';
import { localise } from '../market';

type Translation = [es: string, ar: string];

/** By the English wording. */
const translations: Record<string, Translation> = {
  '5 + 1 free': ['5 + 1 gratis', '5 + 1 مجانًا'],
  'Crunela 150 g': ['Crunela 150 g', 'Crunela ‏150 غ'],
  'Order 5 cases of one Crunela 150 g flavour and get a case of Barbecue 90 g free.': [
    'Pide 5 cajas de un mismo sabor de Crunela 150 g y llévate gratis una caja de Barbecue 90 g.',
    'اطلب 5 صناديق من نكهة واحدة من Crunela ‏150 غ واحصل على صندوق Barbecue ‏90 غ مجانًا.',
  ],
  'Up to 15% off': ['Hasta 15 % menos', 'خصم حتى 15%'],
  'Pacera sports drinks': ['Bebidas deportivas Pacera', 'مشروبات Pacera الرياضية'],
  'The more you order the more you save: 5% from 4 cases, 8% from 8, 12% from 16. From 24 cases with 4 of Blue Glacier 750 ml it is 15%.':
    [
      'Cuanto más pides, más ahorras: 5 % desde 4 cajas, 8 % desde 8, 12 % desde 16. Desde 24 cajas, con 4 de Blue Glacier 750 ml, es el 15 %.',
      'كلما طلبت أكثر وفّرت أكثر: 5% من 4 صناديق، و8% من 8، و12% من 16. ومن 24 صندوقًا، منها 4 من Blue Glacier ‏750 مل، يصبح الخصم 15%.',
    ],
  'Movie night deal': ['Noche de película', 'عرض ليلة السينما'],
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
  '10% off': ['10 % menos', 'خصم 10%'],
  'Pomela juices 1 L': ['Jugos Pomela 1 L', 'عصائر Pomela ‏1 لتر'],
  'Order 3 cases or more of one Pomela 1 L juice and save 10%.': [
    'Pide 3 cajas o más de un mismo jugo Pomela 1 L y ahorra el 10 %.',
    'اطلب 3 صناديق أو أكثر من أحد عصائر Pomela ‏1 لتر ووفّر 10%.',
  ],
  'Only in the app': ['Solo en la app', 'في التطبيق فقط'],
  'Voltari energy': ['Energizantes Voltari', 'مشروبات الطاقة Voltari'],
  'Save 5% on every case of Voltari that you order in the app.': [
    'Ahorra el 5 % en cada caja de Voltari que pidas en la app.',
    'وفّر 5% على كل صندوق Voltari تطلبه في التطبيق.',
  ],
  'Choose your gift': ['Elige tu regalo', 'اختر هديتك'],
  'Mavola chocolate 100 g': ['Chocolate Mavola 100 g', 'شوكولاتة Mavola ‏100 غ'],
  'For every 4 cases of Mavola 100 g you choose a case of bars: Milk, Mint or Caramel.': [
    'Por cada 4 cajas de Mavola 100 g eliges una caja de barras: Milk, Mint o Caramel.',
    'عن كل 4 صناديق من Mavola ‏100 غ تختار صندوق ألواح: Milk أو Mint أو Caramel.',
  ],
  'Mix any 6': ['Combina 6', 'شكّل 6 كما تحب'],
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
  'Welcome to Trevalo': ['Te damos la bienvenida a Trevalo', 'أهلًا بك في Trevalo'],
  '5% off everything': ['5 % menos en todo', 'خصم 5% على كل شيء'],
  'As a new store you save 5% on all your orders.': [
    'Por ser una tienda nueva ahorras el 5 % en todos tus pedidos.',
    'بصفتك متجرًا جديدًا توفّر 5% على كل طلباتك.',
  ],
};

/** A promotion's text in the languages of the country. */
export function writeCampaignText(country: CountryName, text: string): LocalisedText {
  const [es, ar] = translations[text] ?? [];
  return localise(country, { en: text, es, ar });
}
