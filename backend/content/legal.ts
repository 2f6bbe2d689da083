import { ContentTag } from '../../src/constants';
import type { AcceptedDocument } from '../../src/state/user/types';
import type { Draft } from './items';

interface Translated {
  en: string;
  es: string;
  ar?: string;
}
type Section = [heading: Translated, text: Translated];

function toHtml(sections: Section[]): Translated {
  const write = (language: keyof Translated) =>
    sections
      .map((section) => section.map((words) => words[language] ?? words.en))
      .map(([heading, text]) => `<h3>${heading}</h3><p>${text}</p>`)
      .join('');
  return { en: write('en'), es: write('es'), ar: write('ar') };
}

const helpline = {
  en: 'Write to help@trevalo.example or call our helpline, Monday to Saturday, 7 am to 7 pm.',
  es: 'Escribe a help@trevalo.example o llama a nuestra línea de ayuda, de lunes a sábado, de 7 a 19 h.',
};

const privacySections: Section[] = [
  [
    { en: 'What we collect', es: 'Qué datos guardamos' },
    {
      en: 'Your name, phone number and email address, the details of your stores, what you order, and how you use this app.',
      es: 'Tu nombre, teléfono y correo electrónico, los datos de tus tiendas, lo que pides y cómo usas esta app.',
    },
  ],
  [
    { en: 'Why we need it', es: 'Para qué los usamos' },
    {
      en: 'To deliver your orders, to keep your points, to tell you about deliveries and promotions, and to make the app better. We never sell your data.',
      es: 'Para entregar tus pedidos, llevar tus puntos, avisarte de entregas y promociones y mejorar la app. Nunca vendemos tus datos.',
    },
  ],
  [
    { en: 'Who sees it', es: 'Quién los ve' },
    {
      en: 'Trevalo, the partners that deliver your orders and process your payments, and nobody else.',
      es: 'Trevalo, los socios que entregan tus pedidos y procesan tus pagos, y nadie más.',
    },
  ],
  [
    { en: 'How long we keep it', es: 'Cuánto tiempo los guardamos' },
    {
      en: 'As long as your account is open. After you close it we keep invoices for as long as the law asks for.',
      es: 'Mientras tu cuenta esté abierta. Cuando la cierras, guardamos las facturas el tiempo que pide la ley.',
    },
  ],
  [
    { en: 'Your rights', es: 'Tus derechos' },
    {
      en: `You can see, correct and delete your data at any time under Your profile. ${helpline.en}`,
      es: `Puedes ver, corregir y borrar tus datos cuando quieras en tu perfil. ${helpline.es}`,
    },
  ],
];

/** Documents whose acceptance is kept with the user, each under its id and version. */
const acceptedAtRegistration: Draft[] = [
  {
    id: ContentTag.TERMS_AND_CONDITION_ID,
    tags: [ContentTag.TERMS_AND_CONDITION],
    version_number: 3,
    title: { en: 'Terms and conditions', es: 'Términos y condiciones' },
    text: toHtml([
      [
        { en: 'Who can use the app', es: 'Quién puede usar la app' },
        {
          en: 'Owners of stores that buy from Trevalo, and the people who work for them. You need an account for each person, and you keep your password to yourself.',
          es: 'Los dueños de las tiendas que compran a Trevalo y quienes trabajan con ellos. Cada persona necesita su propia cuenta y no comparte su contraseña.',
        },
      ],
      [
        { en: 'Ordering', es: 'Pedidos' },
        {
          en: 'An order is binding once the app shows its number. You can change or cancel it until the cut-off time shown at the checkout. Prices are those of the day you order.',
          es: 'Un pedido es firme cuando la app muestra su número. Puedes cambiarlo o cancelarlo hasta la hora límite que ves al finalizarlo. Valen los precios del día en que pides.',
        },
      ],
      [
        { en: 'Delivery and payment', es: 'Entrega y pago' },
        {
          en: 'We deliver on the day shown at the checkout. Check the goods when they arrive and tell the driver about anything missing or damaged. You pay in the way agreed for your store.',
          es: 'Entregamos el día que ves al finalizar el pedido. Revisa los productos cuando lleguen y avisa al repartidor si falta algo o está dañado. Pagas de la forma acordada para tu tienda.',
        },
      ],
      [
        { en: 'Points', es: 'Puntos' },
        {
          en: 'Orders, targets and activities earn Velmira points. Points belong to the store, have no cash value and expire after twelve months.',
          es: 'Los pedidos, los objetivos y las actividades dan puntos Velmira. Los puntos son de la tienda, no se cambian por dinero y caducan a los doce meses.',
        },
      ],
      [
        { en: 'Closing your account', es: 'Cerrar tu cuenta' },
        {
          en: 'You can close your account at any time under Your profile. Points that you have not used are lost.',
          es: 'Puedes cerrar tu cuenta cuando quieras en tu perfil. Pierdes los puntos que no hayas usado.',
        },
      ],
      [{ en: 'Questions', es: 'Preguntas' }, helpline],
    ]),
  },
  {
    id: ContentTag.LEGAL_POLICY_ID,
    tags: [ContentTag.LEGAL_POLICY, ContentTag.LEGAL_POLICY_ID, ContentTag.PUBLIC_PRIVACY_POLICY],
    version_number: 2,
    title: { en: 'Privacy policy', es: 'Política de privacidad' },
    text: toHtml(privacySections),
  },
  {
    id: ContentTag.PRIVACY_NOTICE,
    tags: [ContentTag.PRIVACY_NOTICE],
    title: { en: 'Privacy notice', es: 'Aviso de privacidad' },
    text: toHtml(privacySections.slice(0, 3)),
  },
  {
    id: ContentTag.PRIVACY_POLICY_NOTE,
    tags: [ContentTag.PRIVACY_POLICY_NOTE],
    page: ContentTag.PRIVACY_POLICY_NOTE,
    title: { en: 'Privacy policy and notices', es: 'Política y avisos de privacidad' },
    text: toHtml(privacySections),
  },
  {
    id: ContentTag.GDPR_ID,
    tags: [ContentTag.GDPR],
    title: { en: 'Data protection', es: 'Protección de datos' },
    text: toHtml([
      [
        { en: 'Who is responsible', es: 'Quién es responsable' },
        {
          en: 'Trevalo decides why and how your personal data is used, and answers for it.',
          es: 'Trevalo decide para qué y cómo se usan tus datos personales, y responde por ello.',
        },
      ],
      ...privacySections.slice(0, 2),
      [
        { en: 'Complaints', es: 'Reclamos' },
        {
          en: 'You can turn to the data protection authority of your country. We would like to hear from you first.',
          es: 'Puedes acudir a la autoridad de protección de datos de tu país. Nos gustaría que antes hablaras con nosotros.',
        },
      ],
    ]),
  },
  {
    id: ContentTag.GDPR_ADDITIONAL_ID,
    tags: [ContentTag.GDPR_ADDITIONAL],
    title: { en: 'Offers made for you', es: 'Ofertas para ti' },
    text: toHtml([
      [
        { en: 'What you agree to', es: 'Qué aceptas' },
        {
          en: 'We look at what your store has ordered to suggest products and promotions that suit it.',
          es: 'Miramos lo que ha pedido tu tienda para sugerirte productos y promociones que le convengan.',
        },
      ],
      [
        { en: 'It is your choice', es: 'Tú decides' },
        {
          en: 'Without it you see the same offers as everybody else.',
          es: 'Si no lo aceptas, ves las mismas ofertas que los demás.',
        },
      ],
    ]),
  },
];

const others: Draft[] = [
  {
    id: ContentTag.CHECKOUT_TERMS_AND_CONDITIONS_ID,
    tags: [ContentTag.CHECKOUT_TERM_AND_CONDITIONS],
    title: { en: 'Conditions of this order', es: 'Condiciones de este pedido' },
    page: ContentTag.CHECKOUT_TERMS_AND_CONDITIONS_ID,
    text: toHtml([
      [
        { en: 'Prices', es: 'Precios' },
        {
          en: 'The total holds all taxes, deposits and discounts. It can go down when a product is missing at delivery, never up.',
          es: 'El total incluye impuestos, depósitos y descuentos. Puede bajar si falta un producto en la entrega, nunca subir.',
        },
      ],
      [
        { en: 'Changes', es: 'Cambios' },
        {
          en: 'You can change or cancel the order until the cut-off time of your delivery day.',
          es: 'Puedes cambiar o cancelar el pedido hasta la hora límite de tu día de entrega.',
        },
      ],
    ]),
  },
  {
    id: ContentTag.VISA_TERMS_AND_CONDITIONS_ID,
    tags: [ContentTag.VISA_TERMS_AND_CONDITIONS],
    title: { en: 'Prepaid card conditions', es: 'Condiciones de la tarjeta de prepago' },
    text: toHtml([
      [
        { en: 'Your card', es: 'Tu tarjeta' },
        {
          en: 'The card arrives by text message within two working days and is good for six months.',
          es: 'La tarjeta llega por mensaje de texto en dos días hábiles y vale seis meses.',
        },
      ],
      [
        { en: 'Where it works', es: 'Dónde funciona' },
        {
          en: 'In every shop that takes cards, and online. It pays out no cash.',
          es: 'En todas las tiendas que aceptan tarjetas y en internet. No sirve para retirar efectivo.',
        },
      ],
    ]),
  },
  {
    id: 'sales-agreement',
    tags: [ContentTag.SALES_AGREEMENT],
    title: { en: 'Sales agreement', es: 'Contrato de venta' },
    text: toHtml([
      [
        { en: 'Goods', es: 'Productos' },
        {
          en: 'Trevalo sells the goods listed in each order to the store named in it.',
          es: 'Trevalo vende los productos de cada pedido a la tienda que figura en él.',
        },
      ],
      [
        { en: 'Ownership', es: 'Propiedad' },
        {
          en: 'The goods belong to Trevalo until they are paid.',
          es: 'Los productos son de Trevalo hasta que se pagan.',
        },
      ],
    ]),
  },
  {
    id: 'distance-sales-contract',
    tags: [ContentTag.DISTANCE_SALES_CONTRACT],
    title: { en: 'Distance sales contract', es: 'Contrato de venta a distancia' },
    text: toHtml([
      [
        { en: 'Parties', es: 'Partes' },
        {
          en: 'Trevalo as the seller, and the store owner who places the order.',
          es: 'Trevalo, que vende, y el dueño de la tienda, que hace el pedido.',
        },
      ],
      [
        { en: 'Right to withdraw', es: 'Derecho a devolución' },
        {
          en: 'You can send the goods back within 14 days, unopened.',
          es: 'Puedes devolver los productos sin abrir en un plazo de 14 días.',
        },
      ],
    ]),
  },
  {
    id: 'preliminary-information-form',
    tags: [ContentTag.PRELIMINARY_INFORMATION_FORM],
    title: { en: 'Before you order', es: 'Antes de pedir' },
    text: toHtml([
      [
        { en: 'What you get', es: 'Qué recibes' },
        {
          en: 'The reward shown, delivered to the address that you choose.',
          es: 'El premio que ves, en la dirección que elijas.',
        },
      ],
      [
        { en: 'What you pay', es: 'Qué pagas' },
        {
          en: 'The points shown, and the rest by card where the points are not enough.',
          es: 'Los puntos que ves y, si no alcanzan, el resto con tarjeta.',
        },
      ],
    ]),
  },
  {
    id: 'menu-club',
    tags: [ContentTag.MENU_CLUB],
    title: { en: 'Velmira club rules', es: 'Reglas del club Velmira' },
    text: toHtml([
      [
        { en: 'Taking part', es: 'Cómo participar' },
        {
          en: 'Every store with an account takes part, free of charge.',
          es: 'Todas las tiendas con cuenta participan, sin costo.',
        },
      ],
      [
        { en: 'Points', es: 'Puntos' },
        {
          en: 'Order, reach targets and do activities to earn points; trade them for rewards.',
          es: 'Pide, cumple objetivos y haz actividades para ganar puntos; cámbialos por premios.',
        },
      ],
    ]),
  },
  {
    id: ContentTag.OWNER_OUTLET_CONFIRMATION,
    tags: [ContentTag.OWNER_OUTLET_CONFIRMATION],
    title: { en: 'I own this store', es: 'Esta tienda es mía' },
    text: {
      en: '<p>I confirm that I own this store or may order for it.</p>',
      es: '<p>Confirmo que esta tienda es mía o que puedo pedir para ella.</p>',
    },
  },
];

/** Rows of the legal menu, in this order. */
const menu: Draft[] = Object.entries({
  menutermsandconditions: { en: 'Terms and conditions', es: 'Términos y condiciones' },
  menulegalpolicy: { en: 'Privacy policy', es: 'Política de privacidad' },
  privacynotice: { en: 'Privacy notice', es: 'Aviso de privacidad' },
  menusalesagreement: { en: 'Sales agreement', es: 'Contrato de venta' },
  menucookiespreference: { en: 'Cookie settings', es: 'Configuración de cookies' },
}).map(([id, title]) => ({ id, tags: [ContentTag.LEGAL_POLICY_MENU], title }));

export const legalDrafts = [...acceptedAtRegistration, ...others, ...menu];

/** What somebody accepted who has seen all documents as they are now. */
export function acceptAllDocuments(): AcceptedDocument[] {
  return acceptedAtRegistration.map(({ id, version_number = 1 }) => ({
    contentId: id,
    version_number: Number(version_number),
  }));
}
