export const errors: Record<string, string> = {
  Error: 'Error',
  'authenticate.something_went_wrong': 'Algo ha salido mal. Inténtalo de nuevo.',
  'error.load_failed': 'No hemos podido cargar esto.',
  'error.page_offline': 'No tienes conexión. Esta página se abrirá en cuanto la recuperes.',
  'error.unreadable_photo': 'No podemos usar esta foto. Prueba con otra.',
  'error.error_title_general': 'Ahora mismo no podemos conectar',
  'error.error_description_general':
    'Nuestro servicio tarda más de lo normal. Inténtalo de nuevo en unos minutos.',
  'error.error_api_timeout_closeBtn_title': 'Cerrar la aplicación',

  'error.error_title_100': 'Estos números no coinciden',
  'error.error_description_100':
    'El número fiscal y el número de cliente son de tiendas distintas. Revisa los dos e inténtalo de nuevo.',
  'error.error_title_101': 'No conocemos este número fiscal',
  'error.error_description_101': 'Comprueba el número en tu última factura e inténtalo de nuevo.',
  'error.error_title_102': 'No conocemos este número de cliente',
  'error.error_description_102':
    'Encontrarás tu número de cliente de Trevalo en todas las facturas.',
  'error.error_title_103': 'Ya tienes una cuenta',
  'error.error_description_103': 'Inicia sesión con tu teléfono y tu contraseña.',
  'error.error_title_104': 'Este teléfono ya está en uso',
  'error.error_description_104': 'Inicia sesión con él o regístrate con otro teléfono.',
  'error.error_title_105': 'Código incorrecto',
  'error.error_description_105': 'Revisa el código del SMS e inténtalo de nuevo.',
  'error.error_title_106': 'Código incorrecto',
  'error.error_description_106': 'Revisa el código del correo y vuelve a intentarlo.',
  'error.error_title_107': 'No pudimos enviarte el código por SMS',
  'error.error_description_107':
    'Revisa tu número de teléfono o vuelve a intentarlo en unos minutos.',
  'error.error_title_108': 'No pudimos enviarte el código por correo',
  'error.error_description_108':
    'Revisa tu correo electrónico o vuelve a intentarlo en unos minutos.',
  'error.error_title_109': 'Este código venció',
  'error.error_description_109': 'Pide un código nuevo y escríbelo en unos minutos.',
  'error.error_title_110': 'Demasiados intentos',
  'error.error_description_110':
    'Para proteger tu cuenta, espera un rato antes de intentarlo de nuevo.',
  'error.error_title_111': 'No pudimos enviarte el código por correo',
  'error.error_description_111': 'Revisa tu correo electrónico o usa tu número de teléfono.',
  'error.error_title_112': 'No hemos podido crear tu cuenta',
  'error.error_description_112':
    'No se ha guardado nada. Inténtalo de nuevo o llama a nuestra línea de ayuda.',
  'error.error_title_113': 'No encontramos tu tienda',
  'error.error_description_113': 'Revisa tus datos o llama a nuestra línea de ayuda.',
  'error.error_title_114': 'No conocemos este número de teléfono',
  'error.error_description_114': 'Usa el número que tu comercial tiene de tu tienda.',
  'error.error_title_115': 'No conocemos este número de cliente',
  'error.error_description_115': 'Comprueba el número en tu última factura e inténtalo de nuevo.',
  'error.error_title_116': 'Tu cuenta no está activa',
  'error.error_description_116': 'Llama a nuestra línea de ayuda y la activaremos de nuevo.',
  'error.error_title_117': 'Tus tiendas han cambiado',
  'error.error_description_117':
    'Hemos actualizado tu lista de tiendas. Vuelve a elegir tu tienda.',
  'error.error_title_118': 'Inicia sesión de nuevo',
  'error.error_description_118':
    'Has estado un rato fuera, así que hemos cerrado tu sesión por seguridad.',
  'error.error_title_119': 'Inicia sesión de nuevo',
  'error.error_description_119': 'Tu sesión ha terminado.',
  'error.error_title_120': 'No puedes abrir esto',
  'error.error_description_120': 'Tu cuenta no incluye esta parte de la aplicación.',
  'error.error_title_121': 'Estos números no coinciden',
  'error.error_description_121':
    'El número fiscal y el teléfono son de tiendas distintas. Revisa los dos e inténtalo de nuevo.',
  'error.error_title_122': 'No conocemos este correo electrónico',
  'error.error_description_122': 'Revísalo o usa tu número de teléfono.',
  'error.error_title_123': 'Este código ya no funciona. Pide uno nuevo.',
  'error.error_description_123': 'Pide un código nuevo para elegir tu contraseña.',
  'error.error_title_124': 'Ya tienes una cuenta',
  'error.error_description_124': 'Inicia sesión con tu teléfono y tu contraseña.',
  'error.error_title_125': 'No pudimos trasladar tu cuenta',
  'error.error_description_125': 'Vuelve a intentarlo más tarde o llama a nuestra línea de ayuda.',
  'error.error_title_126': 'Esta tienda ya es tuya',
  'error.error_description_126': 'La encontrarás en tu lista de tiendas.',
  'error.error_title_128': 'Esta contraseña es muy fácil de adivinar',
  'error.error_title_129': 'Ya usaste esta contraseña. Elige otra.',
  'error.error_title_130': 'Tu contraseña actual no es correcta',
  'error.error_title_132': 'Usaste esta contraseña hace poco. Elige otra.',
  'error.error_title_134': 'Estos números no coinciden',
  'error.error_description_134':
    'El número de cliente y el número de factura son de tiendas distintas. Revisa los dos e inténtalo de nuevo.',
  'error.error_title_170': 'Ya tienes una cuenta',
  'error.error_description_170': 'Inicia sesión con tu teléfono y tu contraseña.',
  'error.error_title_171': 'No hemos encontrado tu tienda',
  'error.error_description_171': 'Revisa tu número de cliente y tu número de registro mercantil.',
  'error.error_title_173': 'Tu tienda aún no está registrada',
  'error.error_description_173': 'Tus datos son correctos. Continúa para crear tu cuenta.',
  'error.error_title_174': 'No tenemos ningún teléfono de tu tienda',
  'error.error_description_174': 'Llama a nuestra línea de ayuda y lo agregaremos.',
  'error.error_title_175': 'Este teléfono ya está en uso',
  'error.error_description_175': 'Inicia sesión con él o usa otro teléfono.',
  'error.error_title_181': 'No conocemos este número de cliente',
  'error.error_description_181': 'Comprueba el número en tu última factura e inténtalo de nuevo.',
  'error.error_title_182': 'No conocemos este teléfono',
  'error.error_description_182': 'Usa el teléfono de tu tienda que tiene tu comercial.',
  'error.error_title_401': 'Inicia sesión de nuevo',
  'error.error_description_401': 'Tu sesión ha terminado.',

  'error.error_store_already_exists': 'Esta tienda ya está en tu lista',
  'error.error_incorrect_store_details':
    'No conocemos esta tienda. Revisa los números e inténtalo de nuevo.',
  'error.current_password_mismatch': 'Esta no es tu contraseña actual',
  'error.characters_not_allowed': 'No uses caracteres especiales',
  'error.not_have_valid_delivery_date':
    'Aún no hay fecha de entrega para este pedido. Inténtalo más tarde.',
  'order.credit_blocked':
    'Tu crédito está bloqueado, así que no podemos aceptar este pedido. Llama a nuestra línea de ayuda para resolverlo.',
  'order.sales_blocked':
    'Los pedidos de tu tienda están bloqueados. Llama a nuestra línea de ayuda para resolverlo.',
  'order.refused':
    'No se ha pedido nada y tu carrito sigue igual. Llama a nuestra línea de ayuda para resolverlo.',
  'order.credit_limit_exceeded':
    'Este pedido supera tu límite de crédito. Quita algo o paga con tarjeta.',

  'authentication.reset_new_password_text': 'Elige otra contraseña. Esta no cumple las reglas.',
  'authentication.customer_blocked':
    'Tu cuenta está bloqueada. Llama a nuestra línea de ayuda y lo resolvemos.',
  'authentication.customer_already_registered': 'Ya tienes una cuenta. Inicia sesión.',
  'authentication.terms_and_condition_warning_message':
    'Acepta los términos y condiciones para continuar.',
  'authentication.terms_and_condition_warning_message_sa':
    'Acepta los términos y condiciones para continuar.',
  'authentication.data_privacy_policy_warning_message': 'Acepta este documento para continuar.',
  'authentication.data_additional_GDPR_warning_message':
    'Acepta cómo usamos tus datos para continuar.',
  'authentication.data_privacy_notice_warning_message':
    'Confirma que has leído el aviso de privacidad.',
  'authentication.data_terms_conditions_warning_message':
    'Acepta los términos y condiciones y la política de privacidad para continuar.',
  html_content_popup_message: 'Lee «{header}» hasta el final antes de continuar.',

  'No.Internet_Title': 'Sin conexión a internet',
  'No.Internet_Message': 'Revisa tu conexión e inténtalo de nuevo.',
  'No.Internet_Try_Again': 'Intentar de nuevo',
};
