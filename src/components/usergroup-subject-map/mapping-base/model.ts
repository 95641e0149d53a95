/*
 * Reads and saves the mappings between a user group and mail subjects, and collects the choices
 * for the form. The search, the single read and the save share one resource, and oneMapping also
 * gives the flow its endpoint.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, fetchOnlyRecord } from "@/base-models/service-base";
import { fetchUserGroups } from "@/framework/elements/api/people/users";
import { fetchMailSubjects, type MailSubjectMapping } from "@/records/mails";

/** The user groups and mail subjects that a mapping can connect. */
export interface Choices {
  allGroups: readonly Choice[];
  allSubjects: readonly Choice[];
}

interface Choice {
  value: string;
  label: string;
}

/**
 * The choices are part of the new record, because the form takes its options from the same object
 * as its values.
 */
export const newMapping = (choices: Choices): MailSubjectMapping & Choices => ({
  mappingCode: "",
  mappingDescription: "",
  groupId: "",
  subjects: [],
  ...choices,
});

type SubjectMappingCriteria = Pick<MailSubjectMapping, "mappingCode" | "mappingDescription" | "groupId">;

export const fetchMappings = (criteria: SubjectMappingCriteria): Promise<readonly MailSubjectMapping[]> =>
  fetchOnlyList({
    url: "userGroupSubjectMap",
    query: criteria,
    lists: ["subjects"],
  });

export const oneMapping = { url: "userGroupSubjectMap/{mappingId}" } as const;

export const readMapping = (mappingId: string): Promise<MailSubjectMapping> =>
  fetchOnlyRecord({ ...oneMapping, lists: ["subjects"] }, { mappingId });

export const saveMapping = ({ mappingId, mappingCode, mappingDescription, groupId, subjects }: MailSubjectMapping): Promise<Answer> => {
  // The id stays out of the body: an update passes it for the URL, and a new mapping has none yet.
  const body = { mappingCode, mappingDescription, groupId, subjects };
  return mappingId ? baseService.update({ ...oneMapping, body }, { mappingId }) : baseService.add({ url: "userGroupSubjectMap", body });
};

export async function fetchChoices(): Promise<Choices> {
  // Both lists are requested at the same time; if either fails, the whole call fails.
  const [groups, subjects] = await Promise.all([fetchUserGroups(), fetchMailSubjects()]);
  return {
    // Several groups can have the same name, so the description is added.
    allGroups: groups.map(({ id, name, description }) => ({ value: id, label: `${name}-${description}` })),
    allSubjects: subjects.map(({ subjectId, subject }) => ({ value: subjectId, label: subject })),
  };
}
