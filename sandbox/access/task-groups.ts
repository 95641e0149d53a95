/*
 * Lists, creates, updates and deletes groups of transactions. A group stores only task codes, and
 * `withTasks` is applied whenever groups are sent. Limit packages refer to groups by ID, which is
 * why deletion first asks `isUsed`.
 */
import { taskGroups, withTasks } from "../data/task-groups";
import { tasks } from "../data/tasks";
import { limitPackages } from "../limits/data/limit-packages";
import { discard, findOrRefuse, where } from "../server/records";
import { refuse } from "../server/refusal";
import { by, get, post, put, remove, task } from "../server/resource";
import { listOf } from "../server/shape";

const taskGroup = { name: "text", description: "text", taskDTOs: listOf({ id: "text" }) } as const;

/**
 * The target's type is compared too, because a target of another type could have the same value.
 */
const isUsed = (id: string) =>
  limitPackages.some(({ targetLimitLinkages }) =>
    targetLimitLinkages.some(({ target }) => target.type.id === "TASK_GROUP" && target.value === id),
  );

export default [
  get("taskGroups", ({ query }) => ({ taskGroupDTOs: where(taskGroups, query, "name~", "description~").map(withTasks) })),
  get("taskGroups/{groupId}", ({ groupId }) => ({ taskGroupDTO: withTasks(findOrRefuse(taskGroups, groupId)) })),
  ...by(
    ["ADMIN"],
    [
      task("TG_M_CTG", "Create Transaction Group", [
        post("taskGroups", taskGroup, ({ body: { name, description, taskDTOs } }) => {
          if (taskGroups.some(({ id }) => id === name)) refuse("PERN_TG_0001", "A group with this code already exists.");
          // The name also becomes the ID. Each task is looked up while the group is being built,
          // so an unknown one refuses the request before anything is added.
          taskGroups.push({ id: name, name, description, taskCodes: taskDTOs.map(({ id }) => findOrRefuse(tasks, id).id) });
        }),
      ]),
      task("TG_M_UTG", "Update Transaction Group", [
        put("taskGroups/{name}", taskGroup, ({ name, body: { description, taskDTOs } }) => {
          // The group is found by the name in the address, and the name in the body is ignored, so
          // the ID that limit packages use stays the same.
          Object.assign(findOrRefuse(taskGroups, name), { description, taskCodes: taskDTOs.map(({ id }) => findOrRefuse(tasks, id).id) });
        }),
      ]),
      task(
        "TG_M_DTG",
        "Transaction Group Deletion",
        remove("taskGroups/{name}", ({ name }) => {
          if (isUsed(name)) refuse("PERN_TG_0002", "A limit package uses this transaction group.");
          discard(taskGroups, name);
        }),
        { single: true },
      ),
    ],
  ),
];
