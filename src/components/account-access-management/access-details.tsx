/*
 * Renders a set-up in two sections: a summary table with a row for each account type, and tabs
 * with the transactions. Both read the same SetUp, and nothing here changes it. If three accounts
 * exist and two are chosen, the last two columns of the row show 3 and 2.
 */
import { useState } from "react";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import type { AccessAccountType } from "@/records/account-access";
import { nls } from "./access-management.texts";
import type { SetUp } from "./set-up";
import { headingOf, TransactionTabs } from "./transaction-tabs";

const { fieldname: labels, common } = nls;

/** Shows the access without letting the user change it: the number of accounts by type, and the allowed transactions of each account. */
export function AccessDetails({ setUp }: { setUp: SetUp }) {
  // The open tab belongs to each instance, so the two that the review renders for comparison can
  // stand on different tabs.
  const [tab, setTab] = useState<AccessAccountType>("CSA");
  return (
    <>
      <PageSection heading={setUp.subject.relatedPartyId ? nls.headers.linkedpartyAccount : nls.headers.summary}>
        <Table
          label={nls.headers.summary}
          rows={setUp.types}
          columns={[
            { key: "type", label: labels.accountType, value: ({ type }) => nls.navLabels[type] },
            { key: "auto", label: labels.mappingType, value: ({ auto }) => (auto ? common.auto : common.manual) },
            { key: "total", label: labels.totalAccts, value: ({ accounts }) => accounts.length },
            { key: "mapped", label: labels.mappedAccts, value: ({ chosen }) => chosen.length },
          ]}
        />
      </PageSection>
      <PageSection heading={headingOf(setUp.subject)}>
        <TransactionTabs setUp={setUp} tab={{ value: tab, onChange: setTab }} />
      </PageSection>
    </>
  );
}
