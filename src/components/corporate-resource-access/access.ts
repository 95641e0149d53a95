import { enumeration } from "@/base-models/calls/enumeration";
import { configuration } from "@/base-models/constants/constants";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { Branch } from "@/framework/elements/api/fields/twig";
import type { AccessAttribute, AttributeInclusion } from "@/records/account-access";
import { accessSubjectOf } from "@/records/parties";
import { fetchCatalogueTasks, tasksIn } from "@/records/tasks";
import type { nls } from "./resource-access.texts";

export type AccessModule = keyof typeof nls.attributes;

/** The owner of the access: a party or, with a user ID, one of its users. */
export interface Subject {
  partyId: string;
  userId?: string;
  module: AccessModule;
}

export interface AccessRecord extends Subject {
  /** Empty if the bank hasn't stored the record yet. */
  id?: string | null;
  version?: number | null;
  accessLevel: "PARTY" | "USER";
  attributeInclusionList?: AttributeInclusion[];
  /** Only for a party: with `AUTO`, it also gets access to everything that is added later. */
  futureAttributeAccess?: keyof typeof nls.mappingTypes;
  /** Only for a user: true if they also get access to what the party gets later. */
  partyLevelAccess?: boolean;
}

interface Known {
  attributeAccess?: AccessRecord;
  attributes: AccessAttribute[];
}

/**
 * True if a company's administrator opens the access of their own company, for which the bank has a separate address. Deletions use the
 * common one.
 */
const isOwn = ({ userId }: Subject) => configuration.userSegment === "CORPADMIN" && !userId;

const addressOf = (subject: Subject) =>
  subject.userId
    ? "users/{userId}/attributeAccess"
    : isOwn(subject)
      ? "me/party/attributeAccess"
      : "parties/{partyId}/preferences/attributeAccess";

const valuesOf = ({ partyId, userId = "" }: Subject) => ({ partyId, userId });

export async function readAccess(subject: Subject): Promise<Known> {
  const { module, partyId, userId } = subject;
  const query = userId ? { module, partyId } : { module };
  const access: Partial<Known> = await baseService.fetch({ url: addressOf(subject), query }, valuesOf(subject));
  return { attributes: [], ...access };
}

/** Returns those of the given modules to which the party itself has access. */
export async function modulesOf(partyId: string, modules: readonly AccessModule[]): Promise<readonly AccessModule[]> {
  const accesses = await Promise.all(modules.map((module) => readAccess({ partyId, module })));
  return modules.filter((_, at) => accesses[at]!.attributeAccess);
}

export function saveAccess(access: AccessRecord): Promise<Answer> {
  if (!access.id) return baseService.add({ url: addressOf(access), dedupeKey: [access.module], body: access }, valuesOf(access));
  return baseService.update(
    { url: `${addressOf(access)}/{accessId}` as const, body: access },
    { ...valuesOf(access), accessId: access.id },
  );
}

/**
 * Returns the address by which pending changes are found. It's the same for requests by the bank's staff and by a company's administrators.
 */
export const accessPlace = ({ id, userId = "", partyId }: AccessRecord) => {
  const url = userId ? "users/{userId}/attributeAccess/{accessId}" : "parties/{partyId}/preferences/attributeAccess/{accessId}";
  return [{ url }, { userId, partyId, accessId: id ?? "" }] as const;
};

export const deleteAccess = ({ id, userId = "", partyId }: AccessRecord): Promise<Answer> =>
  userId
    ? baseService.remove({ url: "users/{userId}/attributeAccess/{accessId}" }, { userId, accessId: id ?? "" })
    : baseService.remove({ url: "parties/{partyId}/preferences/attributeAccess/{accessId}" }, { partyId, accessId: id ?? "" });

/** A request to delete access, as its approver receives it: the access's ID, and the party or user. */
export interface Removal extends Partial<Omit<Subject, "module">> {
  accessId: string;
}

/** Finds access by its ID. The bank only returns access by module, so all modules are searched. */
export async function findAccess({ accessId, ...whose }: Removal): Promise<AccessRecord> {
  const [{ partyId, userId }, modules] = await Promise.all([accessSubjectOf(whose), enumeration("accessModule")]);
  const accesses = await Promise.all(modules.map(({ code }) => readAccess({ partyId, userId, module: code as AccessModule })));
  return accesses.flatMap(({ attributeAccess = [] }) => attributeAccess).find(({ id }) => id === accessId)!;
}

/** The transactions of a module. */
export async function fetchAllTasksForModule(module: AccessModule): Promise<readonly Branch[]> {
  return tasksIn(await fetchCatalogueTasks({ accessModule: module, view: "hierarchy" })).map(({ id, name }) => ({
    value: id,
    label: name,
  }));
}
