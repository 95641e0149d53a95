import { type Payee, payeeGroupsOf } from "./data/payees";
import { one } from "./server/records";
import { get } from "./server/resource";

/** The kinds of the query, such as "INTERNAL,INDIADOMESTIC", in which a domestic payee's begins with its region. */
const kindOf = ({ payeeType, domesticPayeeType }: Payee) => `${domesticPayeeType ?? ""}${payeeType}`;

export default [
  get("payments/payeeGroup", ({ user, query }) => {
    const types = query.get("types")?.split(",");
    const groups = payeeGroupsOf(user).map((group) => ({
      ...group,
      listPayees: group.listPayees.filter((payee) => !types || types.includes(kindOf(payee))),
    }));
    return { payeeGroups: groups.filter(({ listPayees }) => listPayees.length) };
  }),
  get("payments/payeeGroup/{groupId}", ({ user, groupId }) => ({ payeeGroup: one(payeeGroupsOf(user), groupId, "groupId") })),
];
