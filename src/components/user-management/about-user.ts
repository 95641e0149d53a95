import { format } from "@/base-models/formatters";
import type { Row } from "@/framework/elements/api/display/rows";
import type { User } from "@/records/users";
import { nls } from "./user-search-list.texts";

const { fieldname: labels } = nls;

export const fullNameOf = ({ firstName, lastName = "" }: Pick<User, "firstName" | "lastName">): string =>
  format(labels.displayFullName, { firstname: firstName, lastname: lastName }).trim();

/** Whom a decision is about. */
export const aboutUser = (user: User): Row[] => [
  { label: labels.fullName, value: fullNameOf(user) },
  { label: labels.username, value: user.username },
  { label: labels.email, value: user.emailId },
  { label: labels.mobNumber, value: user.mobileNumber },
  { label: labels.partyId, value: user.partyId },
];
