import { randomUUID } from "node:crypto";
import { type User, users } from "../data/users";
import { stored } from "./state";

const owners = stored(() => new Map<string, User>());

/** Lets a phone sign its user in. */
export function newPhoneToken(user: User): string {
  const token = randomUUID();
  owners.set(token, user);
  return token;
}

/** No phone signs this user in any more or, without one, anybody. */
export function forgetPhones(user?: User): void {
  for (const [token, owner] of owners) if (!user || owner === user) owners.delete(token);
}

/** Whom a phone signs in: nobody whom the bank has locked out or no longer has. */
export function phoneUser(token: string | null): User | undefined {
  const owner = owners.get(token ?? "");
  return owner && users.includes(owner) && !owner.locked && !owner.revoked ? owner : undefined;
}
