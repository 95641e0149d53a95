import { format } from "@/base-models/formatters";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import type { RepaymentStage } from "@/records/applications";
import styles from "./repayment-stages.module.css";
import { nls } from "./texts";

/** Names of the frequencies by code. The lists in which the applicant chooses a frequency have `ANNUALLY` for a year. */
const frequencyNames: Record<string, string> = { ...nls.frequencyList, ANNUALLY: nls.frequencyList.ANNUAL };

const groups = [
  { name: "INTEREST", heading: nls.interestOnlyTitle },
  { name: "PRINCIPAL", heading: nls.principleOnlyTitle },
];

const columns = [
  { key: "rateType", label: nls.rateType },
  { key: "term", label: nls.term, value: ({ tenure }: RepaymentStage) => format(nls.tenure, tenure) },
  { key: "frequency", label: nls.frequency, value: ({ frequencies }: RepaymentStage) => frequencyNames[frequencies] },
  { key: "installmentAmount", label: nls.approxRepaymentAmount },
] as const;

/** The repayment stages of a loan. Interest-only stages come first. */
export const RepaymentStages = ({ stages }: { stages: readonly RepaymentStage[] }) =>
  groups.map(({ name, heading }) => {
    const own = stages.filter(({ stageName }) => stageName === name);
    return (
      own.length > 0 && (
        <PageSection key={name} heading={heading}>
          <div className={styles.alike}>
            <Table label={heading} rows={own} columns={columns} />
          </div>
        </PageSection>
      )
    );
  });
