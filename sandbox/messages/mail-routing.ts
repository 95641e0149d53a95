/*
 * Lets admins maintain the mappings that tie mail subjects to user groups. Create and update both
 * pass through checked, which refuses bad input before anything changes, and then through release,
 * which takes the chosen subjects away from the mappings that held them. Only then is the new or
 * changed mapping written to the shared subjectMaps list.
 */
import type { MailSubjectMapping } from "@/records/mails";
import { mailSubjects, subjectMaps } from "../data/mail-subjects";
import { userGroups } from "../data/user-groups";
import { digits } from "../server/digits";
import { findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";

const takes = { mappingCode: "text", mappingDescription: "text", groupId: "text", subjects: listOf("text") } as const;

/**
 * Returns the mapping as it came, so the caller can spread it. The mappingId is passed only on
 * update, so that a mapping may keep its own code; on create it is undefined and each equal code
 * counts as taken.
 */
function checked(mapping: Omit<MailSubjectMapping, "mappingId">, mappingId?: string) {
  findOrRefuse(userGroups, mapping.groupId);
  if (!mapping.subjects.length) refuse("PERN_MAP_0001", "Please select at least one of the subject");
  for (const subject of mapping.subjects) findOrRefuse(mailSubjects, subject, "subjectId");
  if (subjectMaps.some((other) => other.mappingCode === mapping.mappingCode && other.mappingId !== mappingId))
    refuse("PERN_MAP_0002", "This mapping code is already in use.");
  return mapping;
}

/** Removes subjects from all mappings, since a subject can only belong to one group. */
function release({ subjects }: { subjects: string[] }): void {
  for (const other of subjectMaps) other.subjects = other.subjects.filter((subject) => !subjects.includes(subject));
}

const address = "userGroupSubjectMap";

export default by(
  ["ADMIN"],
  [
    get(address, ({ query }) => ({ userGroupSubjectMapDTOs: where(subjectMaps, query, "mappingCode~", "mappingDescription~", "groupId") })),
    get(`${address}/{mappingId}`, ({ mappingId }) => ({ userGroupSubjectMapDTO: findOrRefuse(subjectMaps, mappingId, "mappingId") })),
    task("UM_M_USM", "User Group Subject Mapping", [
      post(address, takes, ({ body }) => {
        const mapping = { mappingId: digits(6), ...checked(body) };
        // Must run before the push, or the new mapping would lose its own subjects too.
        release(mapping);
        subjectMaps.push(mapping);
        return { userGroupSubjectMapDTO: mapping };
      }),
      put(`${address}/{mappingId}`, takes, ({ mappingId, body }) => {
        const mapping = findOrRefuse(subjectMaps, mappingId, "mappingId");
        checked(body, mappingId);
        // This also empties the chosen subjects out of the mapping being changed; the assignment
        // below puts them back from the body.
        release(body);
        return { userGroupSubjectMapDTO: Object.assign(mapping, body) };
      }),
    ]),
  ],
);
