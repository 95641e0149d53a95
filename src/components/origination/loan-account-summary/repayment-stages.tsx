import { format } from "@/framework/base-models/formatters";
import { RowSections, type SectionedRows } from "@/framework/elements/api/display/row-sections";
import type { RepaymentStage } from "../loan-account";
import { nls } from "./texts";

const frequencyNames: Record<string, string> = nls.frequencyList;

const rowsOf = ({ rateType, tenure, frequencies, installmentAmount }: RepaymentStage) => [
  { label: nls.rateType, value: rateType },
  { label: nls.term, value: format(nls.tenure, tenure) },
  { label: nls.frequency, value: frequencyNames[frequencies] },
  { label: nls.approxRepaymentAmount, value: installmentAmount },
];

/** The stages of a loan's repayment, of which those come first that pay no principal. */
export const stageRows = (stages: readonly RepaymentStage[]): SectionedRows =>
  [
    { name: "INTEREST", heading: nls.interestOnlyTitle },
    { name: "PRINCIPAL", heading: nls.principleOnlyTitle },
  ].flatMap(({ name, heading }) =>
    stages.filter(({ stageName }) => stageName === name).flatMap((stage, at) => [{ heading: at ? "" : heading }, ...rowsOf(stage)]),
  );

export const RepaymentStages = ({ stages }: { stages: readonly RepaymentStage[] }) => <RowSections rows={stageRows(stages)} />;
