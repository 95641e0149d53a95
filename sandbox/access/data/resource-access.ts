import type { WithRequired } from "@/base-models/values";
import type { AccessAttribute, AttributeInclusion } from "@/records/account-access";
import { parties } from "../../data/parties";
import { type User, users } from "../../data/users";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

/**
 * Modules in which companies decide what their users have access to: programs, credit facilities or remitter lists. Each has its own
 * transactions.
 */
export const accessModules = {
  SCF: {
    description: "Supply Chain Finance",
    tasks: {
      SCFP_M_CPM: "Create Program",
      SCFP_M_UPM: "Modify Program",
      SCFCP_M_OCP: "Onboard Counterparty",
      SCFI_M_UIS: "Update Invoice Status",
    },
  },
  CF: {
    description: "Credit Facility",
    tasks: { CF_N_NEW: "Apply for New Facility", CF_N_AMD: "Amend Facility", CF_N_SUB: "Apply for Sub Facility" },
  },
  VAM: { description: "Virtual Account Management", tasks: { VAMI_M_UVI: "Remittance List" } },
};
export type AccessModule = keyof typeof accessModules;
export const moduleCodes = Object.keys(accessModules) as AccessModule[];

export const moduleNamed = (wanted: string | null): AccessModule =>
  moduleCodes.find((code) => code === wanted) ?? refuse("PERN_RAC_0006", "There is no such module.");

const tasksOf = (module: AccessModule): string[] => Object.keys(accessModules[module].tasks);

/** A program, a credit facility or a remitter list. */
export type Attribute = Omit<AccessAttribute, "taskIds">;

export const attribute = (attributeId: string, attributeName: string, status: Attribute["status"] = "ACTIVE"): Attribute => ({
  attributeId,
  attributeName,
  status,
});

/** Remitter lists by the number of the party that owns them. */
const remitterLists = stored(
  (): Record<string, Attribute[]> => ({
    [parties.company.id.value]: [attribute("RML01", "Retailers, North"), attribute("RML02", "Retailers, South")],
  }),
);

/**
 * Returns what a party owns in a module, e.g. its credit facilities. The areas for these modules replace the functions that are empty here.
 */
export const owned: Record<AccessModule, (ownerId: string) => Attribute[]> = {
  SCF: () => [],
  CF: () => [],
  VAM: (ownerId) => remitterLists[ownerId] ?? [],
};

export type Inclusion = WithRequired<AttributeInclusion, "taskIds">;

/** A party's access to the attributes of a module or, if there is a user, that user's part of it. */
export interface AttributeAccess {
  id: string;
  module: AccessModule;
  partyId: string;
  user?: User;
  inclusions: Inclusion[];
  /** True if the access includes attributes that are added later. */
  growing: boolean;
  /** Everything that could be chosen when the access was saved. Anything else was added later. */
  offered: Inclusion[];
  version: number;
}

export const attributeAccess = stored((): AttributeAccess[] => {
  const partyId = parties.company.id.value;
  const members = users.filter(({ party }) => party === parties.company);
  const all = (module: AccessModule, user?: User): AttributeAccess => ({
    id: `${module}-${user?.userName ?? partyId}`,
    module,
    partyId,
    user,
    inclusions: [],
    growing: true,
    offered: [],
    version: 1,
  });
  return moduleCodes.flatMap((module) => [
    all(module),
    ...members.filter(({ userName }) => module !== "VAM" || userName !== "clerk").map((user) => all(module, user)),
  ]);
});

export const accessOf = (module: AccessModule, partyId: string, user?: User): AttributeAccess | undefined =>
  attributeAccess.find((one) => one.module === module && one.partyId === partyId && one.user === user);

const included = (access: AttributeAccess | undefined, available: Inclusion[]): Inclusion[] =>
  available.flatMap(({ attributeId, taskIds }) => {
    const kept = access?.inclusions.find((one) => one.attributeId === attributeId);
    const offered = access?.offered.find((one) => one.attributeId === attributeId);
    if (!kept && (offered || !access?.growing)) return [];
    const isReached = (task: string) => kept?.taskIds.includes(task) || (access!.growing && !offered?.taskIds.includes(task));
    return [{ attributeId, attributeInclusionId: kept?.attributeInclusionId, taskIds: taskIds.filter(isReached) }];
  });

/** Lists everything that access can be given to: all that a party owns or, for a user, what the party itself has access to. */
export const availableTo = (module: AccessModule, partyId: string, user?: User): Inclusion[] =>
  user ? reached(module, partyId) : owned[module](partyId).map(({ attributeId }) => ({ attributeId, taskIds: tasksOf(module) }));

/** Lists everything that a party or a user has access to now. */
export const reached = (module: AccessModule, partyId: string, user?: User): Inclusion[] =>
  included(accessOf(module, partyId, user), availableTo(module, partyId, user));

/** True if a user has access to a program, facility or list of their own company. */
export const reaches = (user: User, module: AccessModule, attributeId: string): boolean =>
  reached(module, user.party.id.value, user).some((one) => one.attributeId === attributeId);
