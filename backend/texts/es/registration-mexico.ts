/** How owners in Mexico get an account. */
export const registrationMexico = {
  'MexicoRegistrationView.header_login_button': 'Iniciar sesión',
  'MexicoRegistrationView.welcome_header_title': 'Crea tu cuenta',
  'MexicoRegistrationView.welcome_header_subtitle': '¿Cómo quieres iniciar sesión?',
  'MexicoRegistrationView.customer_id_header_subtitle': '¿Cuál es tu tienda?',
  'MexicoRegistrationView.user_info_header_subtitle': '¿Quién eres?',
  'MexicoRegistrationView.choose_password_header_subtitle': 'Elige una contraseña',
  'MexicoRegistrationView.step_label': 'Paso {step}',
  'MexicoRegistrationView.next_step_button': 'Siguiente',
  'MexicoRegistrationView.input_second_name_label': 'Apellidos',
  'MexicoRegistrationView.gender_label': 'Género',
  'MexicoRegistrationView.gender_placeholder': 'Elige tu género',
  'MexicoRegistrationView.gender_female': 'Femenino',
  'MexicoRegistrationView.gender_male': 'Masculino',
  'MexicoRegistrationView.gender_other': 'Otro',
  'MexicoRegistrationView.email_notifications_checkbox':
    'Quiero recibir correos sobre pedidos, promociones y premios',
  'MexicoRegistrationView.newsletter_checkbox': 'Quiero recibir el boletín',
  'MexicoRegistrationView.register_phone_button': 'Con mi teléfono',
  'MexicoRegistrationView.register_email_button': 'Con mi correo electrónico',
  'MexicoRegistrationView.register_google_button': 'Con Google',
  'MexicoRegistrationView.google_registration_failed_title': 'El registro con Google no funcionó',
  'MexicoRegistrationView.google_registration_failed_message':
    'Inténtalo de nuevo o usa tu teléfono.',
  'MexicoRegistrationView.store_address_modal_adress_title': 'Dirección',
  'MexicoRegistrationView.store_address_modal_banner_text': 'Comprueba que sea tu tienda.',
  'MexicoRegistrationView.store_address_modal_banner_emphasized': 'No podrás cambiarla después.',
  'MexicoRegistrationView.store_address_modal_back_button': 'Volver',
  'MexicoRegistrationView.store_address_modal_confirm_button': 'Es mi tienda',

  'reward_order_summary.date_of_birth': 'Fecha de nacimiento',
  'reward_order_summary.select_date_of_birth': 'Elige tu fecha de nacimiento',
};
