/** Error messages. */
export const errors: Record<string, string> = {
  Error: 'Error',
  'authenticate.something_went_wrong': 'Something went wrong. Please try again.',
  'error.load_failed': 'We couldn’t load this.',
  'error.page_offline': 'You’re offline. This page opens as soon as you’re connected again.',
  'error.page_slow': 'This page is taking longer than usual.',
  'error.transfer_earlier':
    'Your earlier transfer of these points got through. To send the same again, transfer once more.',
  'error.transfer_unconfirmed':
    'We couldn’t confirm the transfer. Please try again in a few minutes: we check first, so that no points are sent twice.',
  'error.score_unsent':
    'Your score isn’t sent yet. We’ve kept it: please try again when you’re connected.',
  'error.unreadable_photo': 'We can’t use this photo. Please try another one.',
  'error.error_title_general': 'We can’t connect right now',
  'error.error_description_general':
    'Our service is taking longer than usual. Please try again in a few minutes.',

  // Titles and descriptions by the server's error code.
  'error.error_title_100': 'These numbers don’t match',
  'error.error_description_100':
    'The tax number and customer number belong to different stores. Check both and try again.',
  'error.error_title_101': 'We don’t know this tax number',
  'error.error_description_101': 'Check the number on your last invoice and try again.',
  'error.error_title_102': 'We don’t know this customer number',
  'error.error_description_102': 'You’ll find your Trevalo customer number on every invoice.',
  'error.error_title_103': 'You already have an account',
  'error.error_description_103': 'Log in with your phone number and password.',
  'error.error_title_104': 'This phone number is already in use',
  'error.error_description_104': 'Log in with it, or register with another phone number.',
  'error.error_title_105': 'Wrong code',
  'error.error_description_105': 'Check the code in the text message and try again.',
  'error.error_title_106': 'Wrong code',
  'error.error_description_106': 'Check the code in the email and try again.',
  'error.error_title_107': 'We couldn’t text you the code',
  'error.error_description_107': 'Check your phone number, or try again in a few minutes.',
  'error.error_title_108': 'We couldn’t email you the code',
  'error.error_description_108': 'Check your email address, or try again in a few minutes.',
  'error.error_title_109': 'This code has expired',
  'error.error_description_109': 'Ask for a new code and enter it within a few minutes.',
  'error.error_title_110': 'Too many attempts',
  'error.error_description_110':
    'To keep your account safe, please wait a while before you try again.',
  'error.error_title_111': 'We couldn’t email you the code',
  'error.error_description_111': 'Check your email address, or use your phone number instead.',
  'error.error_title_112': 'We couldn’t create your account',
  'error.error_description_112': 'Nothing was saved. Please try again or call our helpline.',
  'error.error_title_113': 'We couldn’t find your store',
  'error.error_description_113': 'Check your details or call our helpline.',
  'error.error_title_114': 'We don’t know this phone number',
  'error.error_description_114': 'Use the phone number that your sales rep has for your store.',
  'error.error_title_115': 'We don’t know this customer number',
  'error.error_description_115': 'Check the number on your last invoice and try again.',
  'error.error_title_116': 'Your account isn’t active',
  'error.error_description_116': 'Call our helpline and we’ll switch it on again.',
  'error.error_title_117': 'Your stores have changed',
  'error.error_description_117':
    'We’ve updated your list of stores. Please choose your store again.',
  'error.error_title_118': 'Please log in again',
  'error.error_description_118': 'You’ve been away for a while, so we logged you out to be safe.',
  'error.error_title_119': 'Please log in again',
  'error.error_description_119': 'Your session has ended.',
  'error.error_title_120': 'You can’t open this',
  'error.error_description_120': 'Your account doesn’t include this part of the app.',
  'error.error_title_121': 'These numbers don’t match',
  'error.error_description_121':
    'The tax number and phone number belong to different stores. Check both and try again.',
  'error.error_title_122': 'We don’t know this email address',
  'error.error_description_122': 'Check the address, or use your phone number instead.',
  'error.error_title_123': 'This code no longer works. Please ask for a new one.',
  'error.error_description_123': 'Ask for a new code to choose your password.',
  'error.error_title_124': 'You already have an account',
  'error.error_description_124': 'Log in with your phone number and password.',
  'error.error_title_125': 'We couldn’t move your account',
  'error.error_description_125': 'Please try again later or call our helpline.',
  'error.error_title_126': 'This store is already yours',
  'error.error_description_126': 'You’ll find it in your list of stores.',
  'error.error_title_128': 'This password is too easy to guess',
  'error.error_title_129': 'You’ve used this password before. Please choose a new one.',
  'error.error_title_130': 'Your current password is wrong',
  'error.error_title_132': 'You used this password recently. Please choose a new one.',
  'error.error_title_134': 'These numbers don’t match',
  'error.error_description_134':
    'The customer number and invoice number belong to different stores. Check both and try again.',
  'error.error_title_170': 'You already have an account',
  'error.error_description_170': 'Log in with your phone number and password.',
  'error.error_title_171': 'We couldn’t find your store',
  'error.error_description_171': 'Check your customer number and commercial register number.',
  'error.error_title_173': 'Your store isn’t registered yet',
  'error.error_description_173': 'Your details are right. Continue to create your account.',
  'error.error_title_174': 'We have no phone number for your store',
  'error.error_description_174': 'Call our helpline and we’ll add it.',
  'error.error_title_175': 'This phone number is already in use',
  'error.error_description_175': 'Log in with it, or use another phone number.',
  'error.error_title_181': 'We don’t know this customer number',
  'error.error_description_181': 'Check the number on your last invoice and try again.',
  'error.error_title_182': 'We don’t know this phone number',
  'error.error_description_182': 'Use the phone number that your sales rep has for your store.',
  'error.error_title_401': 'Please log in again',
  'error.error_description_401': 'Your session has ended.',

  'error.error_store_already_exists': 'This store is already in your list',
  'error.error_incorrect_store_details':
    'We don’t know this store. Check the numbers and try again.',
  'error.current_password_mismatch': 'This isn’t your current password',
  'error.characters_not_allowed': 'Please leave out special characters',
  'error.not_have_valid_delivery_date':
    'There’s no delivery date for this order yet. Please try again later.',
  'order.credit_blocked':
    'Your credit is on hold, so we can’t take this order. Call our helpline to sort it out.',
  'order.sales_blocked': 'Orders for your store are on hold. Call our helpline to sort it out.',
  'order.refused':
    'Nothing was ordered, and your basket is safe. Call our helpline to sort it out.',
  'order.credit_limit_exceeded':
    'This order goes over your credit limit. Take something out or pay by card.',

  'authentication.reset_new_password_text':
    'Choose another password. This one doesn’t meet the rules.',
  'authentication.customer_blocked': 'Your account is on hold. Call our helpline to sort it out.',
  'authentication.customer_already_registered': 'You already have an account. Please log in.',
  'authentication.terms_and_condition_warning_message':
    'Please accept the terms and conditions to continue.',
  'authentication.terms_and_condition_warning_message_sa':
    'Please accept the terms and conditions to continue.',
  'authentication.data_privacy_policy_warning_message': 'Please accept this document to continue.',
  'authentication.data_additional_GDPR_warning_message':
    'Please agree to how we use your data to continue.',
  'authentication.data_privacy_notice_warning_message':
    'Please confirm that you’ve read the privacy notice.',
  'authentication.data_terms_conditions_warning_message':
    'Please accept the terms and conditions and the privacy policy to continue.',
  html_content_popup_message: 'Please read “{header}” to the end before you continue.',

  'No.Internet_Title': 'No internet connection',
  'No.Internet_Message': 'Please check internet connection and try again.',
  'No.Internet_Try_Again': 'Try again',
};
