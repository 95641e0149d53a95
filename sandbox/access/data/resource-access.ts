import type { Having } from "@/base-models/values";
import type { AccessAttribute, AttributeInclusion } from "@/records/account-access";
import { parties } from "../../data/parties";
import { type User, users } from "../../data/users";
import { refuse } from "../../server/refusal";
import { stored } from "../../server/state";

/** The areas in which companies say which of their programs, facilities or lists their users reach. */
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

/** By the party's number. */
const remitterLists = stored(
  (): Record<string, Attribute[]> => ({
    [parties.company.id.value]: [attribute("RML01", "Retailers, North"), attribute("RML02", "Retailers, South")],
  }),
);

/** What a party has of a module's kind. Each room says so of its own. */
export const owned: Record<AccessModule, (ownerId: string) => Attribute[]> = {
  SCF: () => [],
  CF: () => [],
  VAM: (ownerId) => remitterLists[ownerId] ?? [],
};

export type Inclusion = Having<AttributeInclusion, "taskIds">;

/** Which attributes of a module a party reaches or, with a user, which of these this one does. */
export interface AttributeAccess {
  id: string;
  module: AccessModule;
  partyId: string;
  user?: User;
  inclusions: Inclusion[];
  /** Whether it goes for what comes later, too. */
  growing: boolean;
  /** What there was to choose from when it was kept. */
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

/** What there is to give access to: all that the party has or, for a user, what the party itself reaches. */
export const availableTo = (module: AccessModule, partyId: string, user?: User): Inclusion[] =>
  user ? reached(module, partyId) : owned[module](partyId).map(({ attributeId }) => ({ attributeId, taskIds: tasksOf(module) }));

/** What a party or a user reaches now. */
export const reached = (module: AccessModule, partyId: string, user?: User): Inclusion[] =>
  included(accessOf(module, partyId, user), availableTo(module, partyId, user));

/** Whether a user reaches a program, facility or list of the own company. */
export const reaches = (user: User, module: AccessModule, attributeId: string): boolean =>
  reached(module, user.party.id.value, user).some((one) => one.attributeId === attributeId);
