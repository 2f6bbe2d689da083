import type { CountryName } from '../../../src/constants';

/** All Spanish here is that of the Americas. These are the words that Spain has others for. */
const words: Record<string, string> = {
  agregar: 'añadir',
  agregarlo: 'añadirlo',
  agrega: 'añade',
  agrégalo: 'añádelo',
  agrégalos: 'añádelos',
  agregamos: 'añadimos',
  agregaremos: 'añadiremos',
  agregado: 'añadido',
  agregados: 'añadidos',
  agregada: 'añadida',
  vence: 'caduca',
  vencen: 'caducan',
  venció: 'caducó',
  vencidos: 'caducados',
  vencimiento: 'caducidad',
  papas: 'patatas',
};

const pattern = new RegExp(`(?<!\\p{L})(?:${Object.keys(words).join('|')})(?!\\p{L})`, 'giu');

/** A Spanish text as the country's shopkeepers say it. */
export function speakSpanish(country: CountryName, text: string): string {
  if (country !== 'Spain') return text;
  return text.replace(pattern, (word) => {
    const own = words[word.toLowerCase()] ?? word;
    return word === word.toLowerCase() ? own : own.charAt(0).toUpperCase() + own.slice(1);
  });
}
