import { format } from "@/framework/base-models/formatters";
import type { AccessAccountType, AccessSubject } from "@/records/account-access";
import { nls } from "./access-management.texts";

/** Each address has some of these places. */
type Address = "{partyId}{userId}{relatedPartyId}";

interface Level {
  url: Address;
  /** The name under which the entries travel. */
  list: "partyAccountAccessDTOs" | "userAccountAccessDTOs" | "linkedPartyAccountAccessDTOs" | "linkedUserAccountAccessDTOs";
  screen: "party-access-exclusion" | "user-access-exclusion" | "linked-party-access-exclusion" | "linked-user-access-exclusion";
  review:
    | "review-party-access-management"
    | "review-user-access-management"
    | "review-linked-party-access-management"
    | "review-linked-user-access-management";
  /** Asked before the access is taken away. */
  removal: string;
  /** Said where nothing is set up yet, and where that of the party has to come first. */
  none: string;
  noParent?: string;
}

const { info, common } = nls;

const levels = {
  PARTY: {
    url: "parties/{partyId}/preferences/accountAccess" as Address,
    list: "partyAccountAccessDTOs",
    screen: "party-access-exclusion",
    review: "review-party-access-management",
    removal: common.deletePartySetUpMessage,
    none: info.parentSetUp,
  },
  USER: {
    url: "users/{userId}/accountAccess" as Address,
    list: "userAccountAccessDTOs",
    screen: "user-access-exclusion",
    review: "review-user-access-management",
    removal: common.deleteUserSetUpMessage,
    none: info.userSetUp,
    noParent: info.userParentSetUp,
  },
  LINKAGE: {
    url: "parties/{partyId}/relations/accountAccess/{relatedPartyId}" as Address,
    list: "linkedPartyAccountAccessDTOs",
    screen: "linked-party-access-exclusion",
    review: "review-linked-party-access-management",
    removal: common.deleteLinkedPartySetUpMessage,
    none: info.accountSetUp,
  },
  USERLINKAGE: {
    url: "users/{userId}/accountAccess/{relatedPartyId}" as Address,
    list: "linkedUserAccountAccessDTOs",
    screen: "linked-user-access-exclusion",
    review: "review-linked-user-access-management",
    removal: common.deleteLinkedUserSetUpMessage,
    none: info.userLinkageSetUp,
    noParent: info.userLinkedParentSetUp,
  },
} satisfies Record<string, Level>;

export const levelOf = ({ userId, relatedPartyId }: Partial<AccessSubject>): Level =>
  levels[userId ? (relatedPartyId ? "USERLINKAGE" : "USER") : relatedPartyId ? "LINKAGE" : "PARTY"];

export const levelName = ({ userId }: AccessSubject): string =>
  format(nls.pageTitle.accessManagement, { user: userId ? nls.navLabels.UserLevel_title : nls.navLabels.PartyLevel_title });

/** Types without which no access is set up the first time. Over a linked party's accounts there is no other. */
export const needed: readonly AccessAccountType[] = ["CSA", "TRD", "LON"];
/** In the order of the tabs. */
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
