import type { User } from "../../data/users";
import { refuse } from "../../server/refusal";

/** Nobody reads or changes what is another customer's, whichever he names. */
export function customerOf(user: User, query: URLSearchParams): string {
  const own = user.party.id.value;
  const wanted = query.get("realCustomerNo");
  if (wanted && wanted !== own) refuse("PERN_VAM_0001", "You see your own company's virtual accounts only.", 403);
  return own;
}

/** The host's answers stand in a record of their own. */
export const node = <T extends object>(data: T) => ({ jsonNode: { data } });

/** The most that is answered at once, whatever is asked for. */
const most = 5;

/** The page of a list that was asked for; without a size all of it. */
export function listed<T extends object>(rows: T[], query: URLSearchParams) {
  const [from, size] = ["offset", "limit"].map((name) => Number(query.get(name) || 0)) as [number, number];
  return node(rows.slice(from, size ? from + Math.min(size, most) : undefined));
}
