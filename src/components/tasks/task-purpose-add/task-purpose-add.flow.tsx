import { format } from "@/framework/base-models/formatters";
import { reading } from "@/framework/elements/api/calls/reading";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type Choice, createLinkage, fetchLinkages, fetchPurposeList, fetchTaskList, type Linkage } from "../purposes";
import { nls } from "../task-purpose.texts";

const texts = nls.taskPurpose;

interface Request {
  taskCode: string;
  name: string;
  purposes: Choice[];
}

/** The first purposes of a payment. */
export default flow({
  transactionName: nls.header.purposeTaskLanding,
  banner: texts.reviewHeaderMsg,
  start: ({ taskCode, name }: { taskCode: string; name: string }) => ({
    taskCode,
    name,
    chosen: [] as string[],
    purposes: reading(fetchPurposeList),
  }),
  opened: ({ purposes }) => purposes.value ?? purposes.read(),
  fields: (entered) => (
    <FormSection heading={`${texts.createMapping}: ${entered.name}`}>
      <ChecksField
        label={nls.header.purposeTaskHeader}
        required={texts.mapPurpose}
        options={entered.purposes.value ?? []}
        {...field(entered, "chosen")}
      />
    </FormSection>
  ),
  request: ({ taskCode, name, chosen, purposes }): Request => ({
    taskCode,
    name,
    purposes: (purposes.value ?? []).filter(({ value }) => chosen.includes(value)),
  }),
  /** The bank has kept the linkages alone, of a new mapping and of a changed one. */
  async kept(stored): Promise<Request> {
    const { linkageList } = stored as unknown as { linkageList: Linkage[] };
    const taskCode = linkageList[0]?.taskCode ?? "";
    const [tasks, purposes] = await Promise.all([fetchTaskList(), fetchPurposeList()]);
    return {
      taskCode,
      name: tasks.find(({ id }) => id === taskCode)?.name ?? taskCode,
      purposes: purposes.filter(({ value }) => linkageList.some(({ purposeCode }) => purposeCode === value)),
    };
  },
  before: async ({ taskCode, name }) => {
    const [linkages, purposes] = await Promise.all([fetchLinkages(), fetchPurposeList()]);
    const known = linkages.filter((linkage) => linkage.taskCode === taskCode).map(({ purposeCode }) => purposeCode);
    return { taskCode, name, purposes: purposes.filter(({ value }) => known.includes(value)) };
  },
  rows: ({ name, purposes }) => [
    { heading: format(texts.review, { reviewTask: name }) },
    { label: texts.purposeCode, value: purposes.map(({ label }) => label) },
  ],
  send: ({ taskCode, purposes }) =>
    createLinkage(
      taskCode,
      purposes.map(({ value }) => value),
    ),
  messages: { AUTO_AUTH: texts.createMappingSuccessMessage },
});
