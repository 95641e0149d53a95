import { observable } from "mobx";
import { enumeration } from "@/base-models/calls/enumeration";
import { format } from "@/base-models/formatters";
import type { Difference } from "@/framework/elements/api/display/differences";
import type { Row } from "@/framework/elements/api/display/rows";
import { type Ticks, ticksOf } from "@/framework/elements/api/fields/task-mapping";
import type { Branch } from "@/framework/elements/api/fields/twig";
import type { AccessAttribute } from "@/records/account-access";
import { fetchParty } from "@/records/parties";
import { fetchUser } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { type AccessModule, type AccessRecord, fetchAllTasksForModule, modulesOf, readAccess, type Subject } from "./access";
import { nls } from "./resource-access.texts";

export interface MappedAttribute extends AccessAttribute {
  tasks: readonly Branch[];
  /** The transactions that are allowed. */
  ticks: Ticks;
}

/** The access of a party or user to a module, as it's shown and edited. */
export interface SetUp {
  subject: Subject;
  names: { party: string; user?: string; module: string };
  /** The access as stored at the bank, if there is any. */
  kept?: AccessRecord;
  /** Only for a user: the modules to which the party itself has access. */
  partyModules: readonly AccessModule[];
  attributes: readonly MappedAttribute[];
  /** The attributes that can be accessed. */
  chosen: readonly MappedAttribute[];
  future: AccessRecord["futureAttributeAccess"] | null;
  partyLevel: boolean;
}

/** Loads the access of a party or user. If a request is given, its values replace those that are stored. */
export async function fetchSetUp(subject: Subject, wanted?: AccessRecord): Promise<SetUp> {
  const { partyId, userId, module } = subject;
  const [{ attributeAccess: kept, attributes }, tasks, party, user, modules] = await Promise.all([
    readAccess(subject),
    fetchAllTasksForModule(module),
    fetchParty(partyId),
    userId ? fetchUser(userId) : undefined,
    enumeration("accessModule"),
  ]);
  const partyModules = userId
    ? await modulesOf(
        partyId,
        modules.flatMap(({ code }) => (code ? [code as AccessModule] : [])),
      )
    : [];
  const access = wanted ?? kept;
  const inclusionOf = (id: string) => access?.attributeInclusionList?.find(({ attributeId }) => attributeId === id);
  const mapped = attributes.map((attribute) => {
    const offered = tasks.filter(({ value }) => attribute.taskIds?.includes(value));
    // Transactions that the party has lost in the meantime aren't sent again.
    const allowed = inclusionOf(attribute.attributeId)?.taskIds?.filter((id) => offered.some(({ value }) => value === id));
    return { ...attribute, tasks: offered, ticks: ticksOf(allowed) };
  });
  return observable(
    {
      subject,
      names: {
        party: party.personalDetails.fullName,
        user: user && format(generic.common.name, user),
        module: modules.find(({ code }) => code === module)?.description ?? module,
      },
      kept,
      partyModules,
      attributes: mapped,
      chosen: mapped.filter(({ attributeId }) => inclusionOf(attributeId)),
      future: access?.futureAttributeAccess ?? null,
      partyLevel: access?.partyLevelAccess ?? false,
    },
    {},
    { deep: false },
  );
}

/** Returns the record to send. */
export const accessRecord = ({ subject, kept, chosen, future, partyLevel }: SetUp): AccessRecord => ({
  ...subject,
  id: kept?.id ?? null,
  version: kept?.version ?? null,
  accessLevel: subject.userId ? "USER" : "PARTY",
  attributeInclusionList: chosen.map(({ attributeId, ticks }) => ({
    attributeInclusionId: null, // the bank assigns it
    ...kept?.attributeInclusionList?.find((inclusion) => inclusion.attributeId === attributeId),
    attributeId,
    taskIds: [...ticks.get()],
  })),
  ...(subject.userId ? { partyLevelAccess: partyLevel } : { futureAttributeAccess: future! }),
});

/** Returns the transactions that are allowed for each attribute, before and after the change. */
export const attributeChanges = (present: SetUp, wanted: SetUp): Difference[] =>
  wanted.attributes.map(({ attributeId, attributeName, tasks, ticks }) => {
    const before = present.attributes.find((attribute) => attribute.attributeId === attributeId);
    const names = (ticked?: Ticks) => tasks.flatMap(({ value, label }) => (ticked?.get().has(value) ? [label] : []));
    return { label: attributeName, before: names(before?.ticks), now: names(ticks) };
  });

const { fieldname: labels } = nls;

export const aboutSubject = ({ subject: { partyId, userId }, names }: SetUp): Row[] => [
  { label: labels.partyId, value: partyId },
  { label: labels.partyName, value: names.party },
  { label: labels.userId, value: userId },
  { label: labels.userName, value: names.user },
  { label: labels.moduleName, value: names.module },
];
