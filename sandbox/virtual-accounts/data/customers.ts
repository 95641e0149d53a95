import type { User } from "../../data/users";
import { refuse } from "../../server/refusal";

/** The number of the user's own company. Refused if the query names another one. */
export function customerOf(user: User, query: URLSearchParams): string {
  const own = user.party.id.value;
  const wanted = query.get("realCustomerNo");
  if (wanted && wanted !== own) refuse("PERN_VAM_0001", "You can only view your own company's virtual accounts.", 403);
  return own;
}

/** Wraps data in the same way as the bank's host. */
export const node = <T extends object>(data: T) => ({ jsonNode: { data } });

/** The largest page that is returned, even if the query asks for more. */
const most = 5;

/** The requested page of a list, or the whole list if the query has no page size. */
export function listed<T extends object>(rows: T[], query: URLSearchParams) {
  const [from, size] = ["offset", "limit"].map((name) => Number(query.get(name) || 0)) as [number, number];
  return node(rows.slice(from, size ? from + Math.min(size, most) : undefined));
}
