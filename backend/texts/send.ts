import { findCountry } from '../market';
import { createTranslation } from './translation';

// Sends the present texts to the running backend, which would need a restart to read them again, and
// then has forgotten who is signed in.
void fetch(`http://127.0.0.1:${process.env.PORT}/__demo/texts`, {
  method: 'POST',
  body: createTranslation(findCountry(process.env.SITE)),
});
