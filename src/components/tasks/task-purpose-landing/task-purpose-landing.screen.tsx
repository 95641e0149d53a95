/*
 * Lists the payment types with the labels of their purposes, joining three lists that are fetched
 * in parallel. Each row also keeps the raw codes, because opening a row needs them: they decide
 * between the page that changes a mapping and the one that creates it.
 */
import { reading } from "@/base-models/calls/reading";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { fetchLinkages, fetchPurposeList, fetchTaskList } from "../purposes";
import { nls } from "../task-purpose.texts";

const texts = nls.taskPurpose;

interface Row {
  id: string;
  name: string;
  /** The codes of its purposes. `purposes` contains their names. */
  codes: string[];
  purposes: string[];
}

const taskPurposeLanding = ({ dashboard }: ComponentParams) =>
  viewModel({
    rows: reading(async (): Promise<readonly Row[]> => {
      const [tasks, purposes, linkages] = await Promise.all([fetchTaskList(), fetchPurposeList(), fetchLinkages()]);
      return tasks.map(({ id, name }) => {
        const codes = linkages.filter(({ taskCode }) => taskCode === id).map(({ purposeCode }) => purposeCode);
        // A code missing from the purpose list is shown as it is, so no linkage disappears from
        // the row.
        return { id, name, codes, purposes: codes.map((code) => purposes.find(({ value }) => value === code)?.label ?? code) };
      });
    }),
    open({ id, name, codes }: Row) {
      const task = { taskCode: id, name };
      // With the code SAV alone, the inquire page opens with Savings ticked; with an empty list,
      // the add flow opens instead.
      return codes.length
        ? dashboard.loadComponent("task-purpose-inquire", { ...task, purposesMapped: codes })
        : dashboard.loadComponent("task-purpose-add", task);
    },
  });

/** Shows which purposes customers can choose for each type of payment. */
export default screen(
  taskPurposeLanding,
  (vm) => (
    <Table
      label={nls.header.purposeTaskLanding}
      empty={nls.common.noRecords}
      rows={vm.rows}
      onOpen={vm.open}
      columns={[
        { key: "name", label: texts.paymentType },
        { key: "purposes", label: texts.purposeCode },
      ]}
    />
  ),
  { heading: nls.header.purposeTaskLanding, reads: "rows" },
);
