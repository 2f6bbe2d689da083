import { findUser } from './accounts';
import type { BackendContext } from './context';
import { routeState } from './state';

/** A person who has signed in with Google and doesn't have an account yet. */
export interface Guest {
  id: string;
  email: string;
  firstName: string;
  lastName: string;
}

/** People with a Google account and none here, by e-mail address. */
const getGuests = routeState(() => new Map<string, Guest>());

export const findGuest = (context: BackendContext, email: string) =>
  getGuests(context).get(email.toLowerCase());

/**
 * Admits a person who was authenticated by Google. Returns the existing user if the e-mail address
 * already has an account.
 */
export function admitGuest(context: BackendContext, person: Omit<Guest, 'id'>): { id: string } {
  const email = person.email.trim().toLowerCase();
  const existing = findUser(context.state.users, email) ?? findGuest(context, email);
  if (existing) return existing;
  const guests = getGuests(context);
  const guest = { ...person, email, id: `G${1001 + guests.size}` };
  guests.set(email, guest);
  return guest;
}

/** Returns the identity provider's information about a user or a guest. */
export function describePerson(context: BackendContext, id: string | undefined) {
  const user = context.state.users.find((candidate) => candidate.id === id);
  if (user) {
    const { firstName, lastName, userId } = user.customer;
    return {
      sub: user.id,
      email: user.email,
      given_name: firstName,
      family_name: lastName,
      phone_number: user.phone,
      preferred_username: userId,
    };
  }
  const guest = [...getGuests(context).values()].find((candidate) => candidate.id === id);
  return (
    guest && {
      sub: guest.id,
      email: guest.email,
      given_name: guest.firstName,
      family_name: guest.lastName,
      preferred_username: guest.email,
    }
  );
}
