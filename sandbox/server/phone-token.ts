import { randomUUID } from "node:crypto";
import { type User, users } from "../data/users";
import { stored } from "./state";

const owners = stored(() => new Map<string, User>());

/** Creates a token that lets a phone sign its user in. */
export function newPhoneToken(user: User): string {
  const token = randomUUID();
  owners.set(token, user);
  return token;
}

/** Prevents phones from signing in this user or, without one, any user. */
export function forgetPhones(user?: User): void {
  for (const [token, owner] of owners) if (!user || owner === user) owners.delete(token);
}

/** The user whom a phone signs in. Undefined if the bank has locked the user or taken away their access. */
export function phoneUser(token: string | null): User | undefined {
  const owner = owners.get(token ?? "");
  return owner && users.includes(owner) && !owner.locked && !owner.revoked ? owner : undefined;
}
