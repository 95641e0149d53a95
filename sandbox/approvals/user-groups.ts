/*
 * Lets administrators list, read, create, change and delete user groups, each within the groups
 * that `groupsOf` shows them. New and changed groups pass through `checked`, which refuses a bad
 * body before anything is stored. A deletion is refused as long as a workflow, a rule or a mail
 * mapping refers to the group. Groups also follow the users: a user who is discarded leaves every
 * group first.
 */
import { rules, workflows } from "../data/approval-rules";
import { subjectMaps } from "../data/mail-subjects";
import { type UserGroup, userGroups } from "../data/user-groups";
import { type User, users } from "../data/users";
import { keepDecidable } from "../server/approval";
import { digits } from "../server/digits";
import { beforeDiscard, discard, findOrRefuse, where } from "../server/records";
import { refuse, say } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf, oneOf, type Shaped } from "../server/shape";
import "./approval-workflows"; // refuses to delete an approver, which has to be checked before they leave their groups
import { mayKeep } from "./data/approvers";

/**
 * A body may contain an `id`, but it has no effect: creating and changing both set the ID after
 * spreading the body.
 */
const takes = {
  "id?": "text",
  name: "text",
  description: "text",
  type: oneOf("ADMIN", "CUSTOMER"),
  "partyId?": "text",
  unary: "flag",
  "version?": "number",
  users: listOf({ userId: "text" }),
} as const;

/** The groups that a user can see and change: all groups for staff, the company's own for its administrator. */
const groupsOf = (user: User) => userGroups.filter(({ partyId }) => mayKeep(user, partyId));

/**
 * Returns the body unchanged if it passes. `known` is the group that is being changed, so that it
 * isn't taken for a duplicate of itself when it keeps its name.
 */
function checked(user: User, body: Shaped<typeof takes>, known?: UserGroup): Omit<UserGroup, "id"> {
  const { type, partyId } = body;
  // A CUSTOMER group needs a party and an ADMIN group must not have one. With type ADMIN and a
  // party, the comparison is `false !== true`, so the body is refused. A company's administrator
  // who names no party already fails `mayKeep`.
  if (!mayKeep(user, partyId) || (type === "CUSTOMER") !== !!partyId) refuse("PERN_COM_0403", "You aren't authorised for this.", 403);
  if (!body.users.length) refuse("PERN_UGR_0001", "User Group list cannot be empty. Please add at least 1 User.");
  for (const { userId } of body.users) {
    const member = findOrRefuse(users, userId, "userName");
    if (partyId ? member.party.id.value !== partyId : member.segment !== "ADMIN")
      refuse("PERN_UGR_0002", say`${userId} can't be in this group.`);
  }
  // Names are compared exactly and only within one party, so two companies can each have a group
  // of the same name.
  if (userGroups.some((other) => other !== known && other.partyId === partyId && other.name === body.name))
    refuse("PERN_UGR_0003", say`A group "${body.name}" already exists.`);
  return body;
}

beforeDiscard(users, ({ userName }) => {
  for (const group of userGroups) group.users = group.users.filter(({ userId }) => userId !== userName);
});

export default by(
  ["ADMIN", "CORPADMIN"],
  [
    get("userGroups", ({ user, query }) => ({
      userGroupDTOs: where(groupsOf(user), query, "partyId", "description~", {
        userGroupType: ({ type }, wanted) => type === wanted,
        userGroupName: ({ name }, wanted) => name.toLowerCase().includes(wanted.toLowerCase()),
        userId: ({ users }, wanted) => users.some(({ userId }) => userId === wanted),
      }),
    })),
    get("userGroups/{id}", ({ user, id }) => findOrRefuse(groupsOf(user), id)),
    task("AP_M_UG", "User Group", [
      post("userGroups", takes, ({ user, body }) => {
        // `checked` runs before the push, so a refused body leaves the list as it was. The ID and
        // the first version come after the spread to override those of the body.
        userGroups.push({ ...checked(user, body), id: digits(6), version: 1 });
      }),
      put("userGroups/{id}", takes, ({ user, id, body }) => {
        const found = findOrRefuse(groupsOf(user), id);
        // If two people have read version 3, the first to save makes it 4, and the other, who
        // still sends 3, is refused.
        if (body.version !== found.version) refuse("PERN_COM_0412", "Someone else has changed this. Please reload it.", 412);
        const changed = { ...checked(user, body, found), id: found.id, version: (found.version ?? 0) + 1 };
        // The change is passed as a function, so it's `keepDecidable` that runs it.
        // `Object.assign` keeps the same object in `userGroups`.
        keepDecidable(user, () => void Object.assign(found, changed));
      }),
      remove("userGroups/{id}", ({ user, id }) => {
        const found = findOrRefuse(groupsOf(user), id);
        const workflow = workflows.find(({ steps }) => steps.some(({ userGroup }) => userGroup.id === found.id));
        if (workflow) refuse("PERN_UGR_0004", say`The workflow "${workflow.name}" uses this group.`);
        const rule = rules.find(({ initiator }) => initiator.id === found.id);
        if (rule) refuse("PERN_UGR_0004", say`The rule "${rule.ruleName}" uses this group.`);
        // A mapping without subjects doesn't prevent the deletion.
        const mapping = subjectMaps.find(({ groupId, subjects }) => groupId === found.id && subjects.length);
        if (mapping) refuse("PERN_UGR_0004", say`The mapping "${mapping.mappingCode}" sends mails to this group.`);
        discard(userGroups, found.id);
      }),
    ]),
  ],
);
