/** Targets as the home screen shows them. */
export const targets: Record<string, string> = {
  'target.monthly_prerequisite_earn_points': 'Completa los dos pasos y gana {points} puntos',
  'target.earn_extra_points': 'Gana puntos extra',
  'target.monthly_target_content': 'Pide por {amount} este mes y gana {points} puntos',
  'target.monthly_prerequisite_target_content':
    'Completa el primer paso y después pide por {amount} este mes',
  'target.product_target_subtitle': 'Pide {category} por {dollarTarget} y gana {points} puntos',
  'target.prerequisite_product_target_subtitle':
    'Primero pide {category} por {amount2} y luego llega a {amount1} para ganar tus puntos',
  'target.layered_product_target_subtitle': 'Cuanto más pides, más puntos ganas',
  'target.layered_product_target_multiple_level_subtitle':
    'Cada nivel que alcanzas te da más puntos',
  'target.orderTypeTag_text_online': 'Solo pedidos en línea',
  'target.orderTypeTag_text_hybrid': 'Pedidos en línea y con tu vendedor',
  'target.orderTypeDateTag_text_until': 'Hasta el',
  'target.orderTypeTag_text_platformName': 'Solo Velmira',
};
