/*
 * Lets a user map purposes to one payment type and sends the result as a request. The entries
 * begin with nothing chosen and are turned into linkages by the request step; the review steps
 * work from those linkages alone, not from the form. That is why the review reads the task and
 * purpose lists again to find names.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessLate } from "@/base-models/calls/unless-late";
import { format, withLabel } from "@/base-models/formatters";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { createLinkage, fetchMapping, fetchPurposeList, fetchTaskList, type Linkages, linkagesOf, mappingOf } from "../purposes";
import { nls } from "../task-purpose.texts";

const texts = nls.taskPurpose;

/** Adds purposes to a type of payment that has none yet. */
export default flow({
  transactionName: nls.header.purposeTaskLanding,
  banner: texts.reviewHeaderMsg,
  initialValues: ({ taskCode, name }: { taskCode: string; name: string }) => ({
    taskCode,
    name,
    chosen: [] as string[],
    purposes: reading(fetchPurposeList),
  }),
  opened: ({ purposes }) => purposes.readOnce(),
  endpoint: ({ taskCode }) => [mappingOf(taskCode)],
  fields: (entered) => (
    <FormSection heading={withLabel(texts.createMapping, entered.name)}>
      <CheckboxGroup
        label={nls.header.purposeTaskHeader}
        required={texts.mapPurpose}
        options={entered.purposes}
        {...field(entered, "chosen")}
      />
    </FormSection>
  ),
  request: ({ taskCode, chosen }): Linkages => linkagesOf(taskCode, chosen),
  reviewData: async ({ linkageList }) => {
    const [tasks, purposes] = await Promise.all([unlessLate(fetchTaskList, []), unlessLate(fetchPurposeList, [])]);
    // Takes the payment type from the first linkage, since the request builds all of them for one
    // code. If the task list has no match, the code itself is shown: PC_F_INTRNL instead of
    // Internal Transfer.
    const taskCode = linkageList?.[0]?.taskCode ?? "";
    return { name: tasks.find(({ id }) => id === taskCode)?.name ?? taskCode, purposes };
  },
  before: ({ linkageList }) => fetchMapping(linkageList?.[0]?.taskCode),
  // The values are codes; passing the purposes as options lets the row show labels for them.
  rows: ({ linkageList }, { name, purposes }) => [
    { heading: format(texts.review, { reviewTask: name }) },
    { label: texts.purposeCode, value: (linkageList ?? []).map(({ purposeCode }) => purposeCode), options: purposes },
  ],
  send: createLinkage,
  messages: { AUTO_AUTH: texts.createMappingSuccessMessage },
});
