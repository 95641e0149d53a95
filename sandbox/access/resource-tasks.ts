/*
 * Serves the bank's tasks as a hierarchy, as a flat list or one at a time, and lets administrators
 * switch the aspects of a task on or off. The hierarchy for a module is built from
 * `accessModules`, while the other routes read the shared `tasks` array, which the patch updates.
 */
import { type TaskRecord, tasks, taskTypes } from "../data/tasks";
import { findOrRefuse, where } from "../server/records";
import { by, get, patch, task } from "../server/resource";
import { recordOf } from "../server/shape";
import { accessModules, moduleNamed } from "./data/resource-access";

const withAspect = (query: URLSearchParams) =>
  where(tasks, query, {
    // An aspect that is present but disabled doesn't count as a match.
    aspects: ({ aspects }, wanted) => aspects.some(({ taskAspect, enabled }) => taskAspect === wanted && enabled),
    // An unknown task type filters nothing out.
    taskType: ({ id }, wanted) => taskTypes[wanted]?.test(id) ?? true,
  });

export default [
  get("resourceTasks?accessModule={module}&view=hierarchy", ({ module }) => {
    const code = moduleNamed(module);
    const { description, tasks } = accessModules[code];
    // The first task stands alone and the rest go into a "More of" group: three tasks give one
    // task and a group of two, while a single task gives no group.
    const [first, ...others] = Object.entries(tasks).map(([id, name]) => ({ id, name }));
    const group = { id: `${code}_MORE`, name: `More of ${description}`, childTasks: others };
    return { taskList: [{ id: code, name: description, childTasks: others.length ? [first, group] : [first] }] };
  }),
  get("resourceTasks", ({ query }) => ({ taskList: [{ id: "ALL", name: "All transactions", childTasks: withAspect(query) }] })),
  get("resourceTasks?view=list", ({ query }) => ({ taskList: withAspect(query) })),
  get("resourceTasks/{taskId}", ({ taskId }) => ({ task: findOrRefuse(tasks, taskId) })),
  by(
    ["ADMIN"],
    task(
      "TA_M_UTA",
      "Transaction Aspects",
      patch("resourceTasks/{taskId}", recordOf<Pick<TaskRecord, "aspects">>("aspects"), ({ taskId, body }) => {
        const task = findOrRefuse(tasks, taskId);
        // Works on copies, so an unknown aspect refuses the request before the stored task has
        // changed. Aspects that aren't sent keep their setting.
        const aspects = task.aspects.map((aspect) => ({ ...aspect }));
        for (const { taskAspect, enabled } of body.aspects) findOrRefuse(aspects, taskAspect, "taskAspect").enabled = enabled;
        tasks[tasks.indexOf(task)] = { ...task, aspects };
      }),
    ),
  ),
];
