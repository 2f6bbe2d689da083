/** Registration of a new owner. */
export const registration = {
  'registration.my_customer_id': '¿Dónde está mi número de cliente?',
  'registration.my_customer_id_modal_title': '¿Dónde encuentro mi número?',
  'registration.my_customer_id_modal_subtitle': 'Está en cada factura y en cada nota de entrega.',
  'Customer.ID_Query': '¿Dónde está mi número de cliente?',
  'Customer.ID_Answer': 'Está en la parte de arriba de cada factura.',
  'RegistrationView.header_login_button': 'Iniciar sesión',
  'RegistrationView.register_title': 'Regístrate',
  'Authentication.register_header': 'Dinos cuál es tu tienda',
  'RegistrationView.register_step_indicator_text': 'Paso {step} de 3',
  'RegistrationView.register_step_four_indicator_text': 'Paso {step} de 4',
  'RegistrationView.call_centre_question': '¿Es este tu número de teléfono?',
  'RegistrationView.call_centre_link': 'Pídenos que lo corrijamos',
  'RegistrationView.store_owner_confirmation':
    'Esta tienda es mía o puedo hacer pedidos para ella.',
  'RegistrationView.store_owner_error': 'Confirma que puedes hacer pedidos para esta tienda.',
  'RegistrationView.call_centre_title': 'Revisaremos tu número de teléfono',
  'RegistrationView.call_centre_text':
    'Te llamaremos en cuanto tu tienda tenga el número correcto. Después, regístrate de nuevo.',
  'RegistrationView.message_not_recognized_customer_taxId_description':
    '¿Cuál es tu número de teléfono?',
  'Authentication.next_step_button_label': 'Siguiente',
  'Authentication.customer_id': 'Número de cliente',
  'Authentication.enter_your_customer_id': 'Escribe tu número de cliente',
  'Authentication.commercial_register_number': 'Número de registro mercantil',
  'Authentication.enter_your_cr_number': 'Escribe tu número de registro mercantil',
  'Authentication.registration_personal_id_placeholder': 'Escribe tu número fiscal',
  'Authentication.registration_sap_number_placeholder': 'Escribe tu número de cliente',
  'Authentication.registration_invoice_number_label': 'Número de factura',
  'Authentication.registration_invoice_number_placeholder':
    'Escribe el número de tu última factura',
  'Authentication.Incorrect_cr_or_customerid': 'Estos números no van juntos. Revísalos.',
  'Authentication.welcome_Incorrect_CNPJ_number_or_Trevalo_code':
    'Estos números no van juntos. Revísalos.',
  'Authentication.welcome_Incorrect_Cust_Invoice_Number': 'Estos números no van juntos. Revísalos.',
  'Registration.already_existing_user_errorMessage': 'Ya hay una cuenta con estos números',
  'Authentication.enter_email': 'Escribe tu correo electrónico',
  'Authentication.enter_email_label': 'Escribe tu correo electrónico',
  'Profile.email_label_optional': 'opcional',

  'registrationView.registration_store_detail': 'Tus datos',
  'registrationView.first_name': 'Nombre',
  'registrationView.registration_store_first_name_placeholder': 'Escribe tu nombre',
  'registrationView.registration_store_surname_label': 'Apellidos',
  'registrationView.registration_store_surname_placeholder': 'Escribe tus apellidos',
  'registrationView.registration_store_lastname_placeholder': 'Escribe tus apellidos',
  'registrationView.registration_user_detail_hide_label': 'Ver menos',
  'registrationView.registration_store_error_info_first': '¿Falta algo o no es correcto?',
  'registrationView.registration_store_error_info_second':
    'Continúa y llama después a nuestra línea de ayuda.',
  'registrationView.registration_store_terms_checkbox_first': 'Acepto los',
  'registrationView.registration_user_detail_terms_checkbox': 'Términos y condiciones',
  'registrationView.registration_user_detail_terms_and_condition_sa_label':
    'Términos y condiciones',
  'registrationView.registration_store_data_protection_additional_gdpr':
    'Información sobre cómo usamos tus datos',
  'registrationView.registration_user_detail_view_sa_privacy_policy': 'Aviso de privacidad',
  'registrationView.registration_user_detail_terms_and_conditions_warning_message':
    'Acepta los términos y condiciones para continuar.',
  'registrationView.registration_user_detail_view_privacy_policy_warning_message':
    'Lee el aviso de protección de datos para continuar.',
  'registrationView.registration_user_detail_view_privacy_policy_warning_message_sa':
    'Lee el aviso de privacidad para continuar.',
  'registrationView.registration_consent_info': 'Quiero enterarme de promociones y novedades',
  'registrationView.registration_push_notification_consent':
    'Por notificación y correo electrónico',
  'registrationView.registration_SMS_notification_consent': 'Por mensaje de texto',
  'RegistrationView.registration_consent_withdraw':
    'Puedes cambiarlo en tus ajustes cuando quieras.',
  'registrationView.registration_consent_desc': 'Más información en nuestra',
  'registrationView.registration_consent_link_text': 'aviso de protección de datos',

  'web.storeselection.searchbox_placeholder': 'Busca por nombre o número de cliente',
  storeSelection_dropdown_searchBox_placeholder: 'Busca por nombre o número de cliente',
  'store_selection.view_all': 'Ver todas',

  'ChileRegistrationView.rut': 'Dinos cuál es tu tienda',
  'ChileRegistrationView.phone': '¿Cuál es tu número de teléfono?',
  'ChileRegistrationView.choose_password_header_subtitle': 'Elige una contraseña',
  'ChileCustomerIdStepView.rut_input_field_title': 'RUT',
  'ChileCustomerIdStepView.rut_input_field_label': 'Escribe tu RUT',
  'ChileCustomerIdStepView.rut_input_field_required_error': 'Escribe tu RUT',
  'ChileCustomerIdStepView.rut_input_field_incorrect_error': 'Revisa tu RUT',
  'ChileCustomerIdStepView.customer_id_input_field_title': 'Número de cliente',
  'ChileCustomerIdStepView.customer_id_input_field_placeholder': 'Escribe tu número de cliente',
  'ChileCustomerIdStepView.customer_id_required_error': 'Escribe tu número de cliente',
  'ChileCustomerIdStepView.rut_or_customer_id_incorrect_error':
    'Estos números no van juntos. Revísalos.',
  'ChileCustomerIdStepView.user_already_registered_error': 'Esta tienda ya tiene una cuenta',
  'ChileCustomerIdStepView.next_btn': 'Siguiente',
  'ChileCustomerIdStepView.secondary_link_text': '¿Dónde está mi número de cliente?',
  'ChileCustomerIdStepView.bottomsheet_subtitle_text':
    'Está en la parte de arriba de cada factura.',
  jira_validation_title: 'Estamos revisando tu tienda',
  jira_validation_subtitle:
    'Tardamos dos días laborables como máximo. Te avisaremos cuando puedas pedir.',
  jira_validation_btn_text: 'Entendido',
};
