import type { CountryName } from '../../../src/constants';

/** The Spanish texts are Latin American. These words are different in Spain. */
const words: Record<string, string> = {
  agregar: 'añadir',
  agregarlo: 'añadirlo',
  agrega: 'añade',
  agrégalo: 'añádelo',
  agrégalos: 'añádelos',
  agrégalas: 'añádelas',
  agregamos: 'añadimos',
  agregaremos: 'añadiremos',
  agregado: 'añadido',
  agregados: 'añadidos',
  agregada: 'añadida',
  vence: 'caduca',
  vencen: 'caducan',
  venció: 'caducó',
  vencido: 'caducado',
  vencidos: 'caducados',
  vencimiento: 'caducidad',
  papas: 'patatas',
  jugo: 'zumo',
  jugos: 'zumos',
  durazno: 'melocotón',
  refrigerador: 'frigorífico',
  refrigeradores: 'frigoríficos',
  exhibidor: 'expositor',
  exhibidores: 'expositores',
  feriados: 'festivos',
  canasta: 'cesta',
  canastas: 'cestas',
  costo: 'coste',
  arquero: 'portero',
  video: 'vídeo',
  videos: 'vídeos',
};

const pattern = new RegExp(`(?<!\\p{L})(?:${Object.keys(words).join('|')})(?!\\p{L})`, 'giu');

/** Returns a Spanish text with the words that the country uses. */
export function speakSpanish(country: CountryName, text: string): string {
  if (country !== 'Spain') return text;
  return text.replace(pattern, (word) => {
    const own = words[word.toLowerCase()] ?? word;
    return word === word.toLowerCase() ? own : own.charAt(0).toUpperCase() + own.slice(1);
  });
}
