/** The help sheet, and answers to frequent questions. */
export const help = {
  'account.how_can_we_help': 'Hola {hand} ¿Cómo podemos ayudarte?',
  'Helpline.Call_our_helpline_for_further_assistance':
    'Llama a nuestra línea de ayuda y lo resolvemos juntos.',
  'Helpline.whatsapp_message': '¡Hola! Tengo una pregunta sobre mi tienda.',
  'Helpline.whatsapp_failure_title': 'No pudimos abrir WhatsApp',
  'Helpline.whatsapp_failure_message': 'Comprueba que esté instalado en tu teléfono.',
  mailSubject: 'Pregunta sobre mi tienda',
  mailBody: 'Hola, equipo de Trevalo:',

  'Profile.Header': 'Ayuda',
  'Profile.Help': 'Ayuda',
  'Profile.Title': '¿Cómo podemos ayudarte?',
  'Profile.SubHeading': 'Encuentra respuestas o escríbenos',
  'Profile.frequently_asked_question': 'Preguntas frecuentes',
  'Profile.all_faq': 'Todas',
  'Profile.about_faq': 'La app',
  'Profile.order_faq': 'Pedidos',
  'Profile.product_faq': 'Productos',
  'Profile.reward_faq': 'Premios',
  'Profile.placeholder_faq': 'Buscar preguntas',
  'Profile.nothing_found': 'No hay resultados',
  'Profile.nothing_found_description': 'Prueba con otra palabra o pregúntanos.',
  'Profile.contactUs': 'Contacto',
  'Profile.contactUsDescription': 'Tu opinión nos importa. Cuéntanos cómo podemos mejorar.',

  'Helpline.extension': 'ext. 2',
  'Helpline.line_icon_text': 'Escríbenos por LINE',
  'Helpline.routetype_error_title': 'Llama a nuestra línea de ayuda',
  'Helpline.routetype_error_text': 'Organizamos las entregas para tu tienda',
};
