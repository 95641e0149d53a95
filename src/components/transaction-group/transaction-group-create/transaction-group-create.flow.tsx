/*
 * Defines the flow that creates, edits, views and deletes a transaction group. An id leads to
 * reading an existing group, and otherwise the form starts from an empty one marked isNew. That
 * mark decides whether the code can be typed, which texts appear and how saveGroup sends the
 * group. The form works with plain task ids, which are turned into the bank's objects for the
 * review and for sending.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchLimitedTasks } from "@/records/tasks";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { deleteGroup, fetchGroup, oneGroup, type SentGroup, saveGroup, type TransactionGroup } from "../groups";
import { nls } from "../transaction-group.texts";
import { GroupTransactions, TransactionFields } from "./group-transactions";

const texts = nls.fieldname;

export default maintenance({
  cancelQuestion: cancelQuestions.transaction,
  heading: nls.headers.transactiongroupheader,
  headings: { CREATE: texts.transactionGroupCreate, EDIT: texts.transactionGroupCreate, VIEW: texts.readinfo },
  viewNote: <p>{texts.readMessage}</p>,
  banner: (_, { isNew }) => (isNew ? texts.addReviewHeaderMsg : texts.editReviewHeaderMsg),
  // Without an id this gives no function, so there is nothing to read.
  read: ({ id }: { id?: string }) => id && (() => fetchGroup(id)),
  endpoint: ({ name }) => [oneGroup, { name }],
  // isNew stays out of what is sent. Tasks ["A", "B"] become [{ id: "A" }, { id: "B" }].
  request: ({ name, description, tasks }: TransactionGroup): SentGroup => ({ name, description, taskDTOs: tasks.map((id) => ({ id })) }),
  before: ({ name }) => fetchGroup(name),
  initialValues: (): TransactionGroup => ({ name: "", description: "", tasks: [], isNew: true }),
  // Groups from fetchGroup have no isNew, which counts as false.
  isNew: ({ isNew }) => !!isNew,
  // The tasks serve only to show names. With the empty list as fallback, the review shows codes
  // instead.
  reviewData: async () => ({ all: await unlessFailed(fetchLimitedTasks, []) }),
  rows: ({ name, description }) => [
    { label: texts.transactionGroupCode, value: name },
    { label: texts.transactionGroupDesc, value: description },
  ],
  details: (group, { all }) => <GroupTransactions of={group} all={all} />,
  fields: (group) => (
    <FormSection help={group.isNew ? undefined : texts.updateMessage}>
      <TextField
        label={texts.transactionGroupCode}
        required
        maxLength={20}
        disabled={!group.isNew}
        validator="ALPHANUMERIC"
        {...field(group, "name")}
      />
      <TextField label={texts.transactionGroupDesc} required maxLength={80} {...field(group, "description")} />
      <TransactionFields group={group} />
    </FormSection>
  ),
  actions: ({ name }) => [
    {
      label: nls.common.delete,
      final: true,
      question: nls.common.deleteMessage,
      transactionName: texts.deleteMessage,
      onClick: () => deleteGroup(name),
    },
  ],
  send: (group, { isNew }) => saveGroup(group, !!isNew),
});
