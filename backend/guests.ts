import { findUser } from './accounts';
import type { BackendContext } from './context';
import { routeState } from './state';

/** Somebody who has signed in at Google and has no account yet. */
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

/** Lets in a person whom Google knows. Somebody with an account at the same address comes as its user. */
export function admitGuest(context: BackendContext, person: Omit<Guest, 'id'>): { id: string } {
  const email = person.email.trim().toLowerCase();
  const known = findUser(context.state.users, email) ?? findGuest(context, email);
  if (known) return known;
  const guests = getGuests(context);
  const guest = { ...person, email, id: `G${1001 + guests.size}` };
  guests.set(email, guest);
  return guest;
}

/** What the identity provider tells about a user or a guest. */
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
