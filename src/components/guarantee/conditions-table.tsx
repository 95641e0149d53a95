/*
 * Shows the conditions of a guarantee as a read-only table, with one row per entry and its
 * contractId as the condition. A guarantee without a list is treated like one with an empty list,
 * so both show the message that there are no contracts.
 */
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import type { Guarantee } from "@/records/trade-finance";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls } from "./contract-details.texts";
import { nls as texts } from "./initiate-guarantee.texts";

const { labels } = nls;

/** Lists the conditions of a guarantee. */
export const ConditionsTable = ({ conditions }: { conditions: Guarantee["bankGuaranteeContract"] }) => (
  <PageSection heading={texts.heading.contracts}>
    <Table
      label={labels.contractsRequired}
      rows={conditions ?? []}
      empty={errors.messages.noContracts}
      columns={[
        { label: labels.condition, key: "contractId" },
        { label: labels.description, key: "description" },
      ]}
    />
  </PageSection>
);
