/*
 * Lets a user pick a transaction, look at its aspects and, after pressing the edit button, switch
 * them on or off. Choosing one fetches its task into an observable copy, which the switches change
 * in place. Submitting stays hidden until editing starts. The request is then made from that copy,
 * while the earlier state for comparison is fetched afresh. The ordering of `inOrder` applies to
 * the form as well as to the review.
 */
import { Button } from "@mantine/core";
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { optionsFrom, yesOrNo } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BackButton } from "@/framework/elements/api/links/back-button";
import type { CatalogueTask, TaskAspect } from "@/records/tasks";
import { nls as generic } from "@/resources/nls/generic";
import { fetchAllTasks, fetchTask, oneTask, setTaskAspects, type TaskAspects } from "./aspects";
import { nls } from "./texts";

const texts = nls.common;
/**
 * The cast allows a lookup by any code. An aspect without a text of its own gets an empty label
 * instead of an error.
 */
const labelOf = ({ taskAspect }: TaskAspect) => (nls.labels as Record<string, string>)[taskAspect] ?? "";

/** The grace period is listed below the approval, and turned off with it. */
const grace = "grace-period";

/** Sorts the aspects so that the grace period follows the approval or, without one, comes last. */
function inOrder(aspects: readonly TaskAspect[]): TaskAspect[] {
  const others = aspects.filter(({ taskAspect }) => taskAspect !== grace);
  const approval = others.findIndex(({ taskAspect }) => taskAspect === "approval");
  // For grace-period, fee, approval, the others are fee and approval; approval is at 1, so the
  // grace period goes in at 2 and comes last. Without an approval, the index is -1 and the end of
  // the list is used. If there is no grace period, nothing is inserted.
  return others.toSpliced(approval < 0 ? others.length : approval + 1, 0, ...aspects.filter(({ taskAspect }) => taskAspect === grace));
}

/**
 * It isn't enough that the approval is listed; it must also be turned on for the grace period to
 * be editable.
 */
const isApproved = (aspects: readonly TaskAspect[]) => aspects.some(({ taskAspect, enabled }) => taskAspect === "approval" && enabled);

/** Turns on or off what the bank does with a transaction, e.g. whether it needs approval. */
export default flow({
  transactionName: nls.header.transactionAspects,
  banner: texts.reviewHeader1,
  buttons: { confirm: generic.common.proceed },
  initialValues: () => ({
    taskId: "",
    isEdit: false,
    tasks: reading(fetchAllTasks),
    task: reading(async (id: string): Promise<CatalogueTask> => {
      const { name, aspects } = await fetchTask(id);
      // Making the task observable lets a switch redraw the form when it changes an aspect. The id
      // is taken from the argument, and missing aspects become an empty list.
      return observable({ id, name, aspects: inOrder(aspects ?? []) });
    }),
  }),
  opened: ({ tasks }) => tasks.readOnce(),
  // Before a transaction is chosen, the id is empty and there is no endpoint.
  endpoint: ({ taskId }) => taskId && [oneTask, { taskId }],
  fields: (entered) => (
    <>
      <FormSection>
        <SelectField
          label={texts.transaction}
          placeholder={texts.pleaseSelect}
          required
          options={optionsFrom(entered.tasks, (all) => all.map(({ id, name }) => ({ value: id, label: name })))}
          {...field(entered, "taskId", (id) => {
            // Another transaction starts in view mode again, even if the previous one was being
            // edited.
            entered.isEdit = false;
            // Drops the previous task with its unsaved changes, so its switches can't be seen
            // under the new name. If the choice is emptied, nothing is read after this.
            entered.task.clear();
            if (id) entered.task.read(id);
          })}
        />
      </FormSection>
      {entered.taskId && (
        <Loaded reading={entered.task} needed>
          {({ aspects }) => (
            <>
              {!entered.isEdit && <HideSubmit />}
              <h2>{entered.isEdit ? texts.edit : texts.view}</h2>
              <FormSection heading={texts.aspects}>
                {aspects?.length ? (
                  aspects.map((aspect) => (
                    <SwitchField
                      key={aspect.taskAspect}
                      label={labelOf(aspect)}
                      disabled={!entered.isEdit || (aspect.taskAspect === grace && !isApproved(aspects))}
                      {...field(aspect, "enabled", (enabled) => {
                        const period = aspects?.find(({ taskAspect }) => taskAspect === grace);
                        // A grace period can't stay on without an approval. Turning the approval
                        // on again only unlocks the switch; it doesn't restore the earlier
                        // setting.
                        if (aspect.taskAspect === "approval" && !enabled && period) period.enabled = false;
                      })}
                    />
                  ))
                ) : (
                  <p>{texts.message}</p>
                )}
              </FormSection>
              {!aspects?.length ? (
                <BackButton />
              ) : (
                !entered.isEdit && (
                  <Button size="md" onClick={() => (entered.isEdit = true)}>
                    {texts.edit}
                  </Button>
                )
              )}
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  record: ({ task }) => task,
  // The task is sure to be there, because editing can start only from its loaded view. `toJS`
  // turns the observable aspects into plain data for the request.
  request: ({ task }): TaskAspects => ({ taskId: task.value!.id, aspects: toJS(task.value!.aspects) }),
  // The request carries no name. It's taken from the form if that is at hand, and otherwise
  // fetched by the id.
  reviewData: async ({ taskId }, entered) => ({ name: (entered?.task.value ?? (await fetchTask(taskId))).name }),
  // The form's own copy has been changed in place, so the earlier values have to come from the
  // bank.
  before: async ({ taskId }) => ({ taskId, aspects: (await fetchTask(taskId)).aspects }),
  // The aspects are sorted here too, since the earlier ones arrive in the bank's order and should
  // line up with those from the form.
  rows: ({ aspects }, { name }) => [
    { heading: texts.aspects },
    { label: texts.transaction, value: name },
    ...inOrder(aspects ?? []).map((aspect) => ({
      label: labelOf(aspect),
      value: yesOrNo(aspect.enabled),
    })),
  ],
  send: setTaskAspects,
});
