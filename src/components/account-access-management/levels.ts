import { format } from "@/base-models/formatters";
import { type AccessLevel, accessLevelOf } from "@/records/access-levels";
import type { AccessAccountType, AccessSubject } from "@/records/account-access";
import { nls } from "./access-management.texts";

interface Level {
  screen: "party-access-exclusion" | "user-access-exclusion" | "linked-party-access-exclusion" | "linked-user-access-exclusion";
  review:
    | "review-party-access-management"
    | "review-user-access-management"
    | "review-linked-party-access-management"
    | "review-linked-user-access-management";
  /** The question before the access is deleted. */
  removal: string;
  /** The text if there is no access yet. `noParent` is the text if the party has to get access first. */
  none: string;
  noParent?: string;
}

const { info, common } = nls;

const levels = {
  PARTY: {
    screen: "party-access-exclusion",
    review: "review-party-access-management",
    removal: common.deletePartySetUpMessage,
    none: info.parentSetUp,
  },
  USER: {
    screen: "user-access-exclusion",
    review: "review-user-access-management",
    removal: common.deleteUserSetUpMessage,
    none: info.userSetUp,
    noParent: info.userParentSetUp,
  },
  LINKAGE: {
    screen: "linked-party-access-exclusion",
    review: "review-linked-party-access-management",
    removal: common.deleteLinkedPartySetUpMessage,
    none: info.accountSetUp,
  },
  USERLINKAGE: {
    screen: "linked-user-access-exclusion",
    review: "review-linked-user-access-management",
    removal: common.deleteLinkedUserSetUpMessage,
    none: info.userLinkageSetUp,
    noParent: info.userLinkedParentSetUp,
  },
} satisfies Record<AccessLevel, Level>;

export const levelOf = (subject: Partial<AccessSubject>): Level => levels[accessLevelOf(subject)];

export const levelName = ({ userId }: AccessSubject): string =>
  format(nls.pageTitle.accessManagement, { user: userId ? nls.navLabels.UserLevel_title : nls.navLabels.PartyLevel_title });

/**
 * Types of accounts that must be decided on when access is set up for the first time. For the accounts of a linked party, there are no
 * other types.
 */
export const needed: readonly AccessAccountType[] = ["CSA", "TRD", "LON"];
/** All types, in the order of the tabs. Requests have their own orders. */
const types: readonly AccessAccountType[] = [...needed, "LER", "VER", "VRA"];
const inBodies: readonly AccessAccountType[] = ["CSA", "LON", "TRD", "LER", "VER", "VRA"];
const inQueries: readonly AccessAccountType[] = ["CSA", "TRD", "LON", "VER", "VRA", "LER"];

const of =
  (order: readonly AccessAccountType[]) =>
  ({ relatedPartyId }: AccessSubject): AccessAccountType[] =>
    order.filter((type) => !relatedPartyId || needed.includes(type));
export const typesOf = of(types);
export const bodyTypesOf = of(inBodies);
export const queryTypesOf = of(inQueries);
