import { format } from "@/base-models/formatters";
import type { Row } from "@/framework/elements/api/display/rows";
import type { User } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { nls as list } from "@/resources/nls/user-list-details";
import { nls } from "../manage-alerts-subscription/texts";

/** Rows that show for which user the bank's staff choose alerts. */
export const whose = (userId: string, user?: User): Row[] => [
  { label: nls.subscription.userName, value: userId },
  { label: list.header.fullName, value: user && format(generic.common.name, user) },
];
