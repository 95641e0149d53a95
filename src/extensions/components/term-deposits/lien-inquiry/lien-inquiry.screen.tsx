/*
 * Fetches the customer's liens and holds in one call and shows each list in a table of its own.
 * `Loaded` passes the answer to the render function, which takes a missing list as empty and
 * leaves out its section. The empty state appears only if both lists are empty. Opening a lien
 * loads "lien-details" with the numbers from its row, while the holds have no such action.
 */
import { reading } from "@/base-models/calls/reading";
import { baseService } from "@/base-models/service-base";
import type { Amount, Identifier } from "@/base-models/values";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { EmptyState } from "@/framework/elements/api/display/empty-state";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import { nls } from "../lien-inquiry.texts";

/**
 * Unlike the type of the same name in the details screen, this is only a row of the list, and its
 * fields are required. The account comes as an `Identifier`, so `onOpen` passes on its `value`.
 */
interface Lien {
  accountId: Identifier;
  tdDeptNum: string;
  amount: Amount;
}

/**
 * The columns of the table refer to these fields by name in their `key`, so a renamed field needs
 * its column changed too.
 */
interface Hold {
  accountNumber: string;
  holdNum: string;
  holdType: string;
  ipoHoldRefNum: string;
  ipoCode: string;
  holdAmount: Amount;
  txnDate: string;
  holdDesc: string;
}

/**
 * Either list may be left out of the answer. The defaults in the render function replace undefined
 * but not null, and the checks of `length` rely on getting an array.
 */
const fetchTdLienAccounts = (): Promise<{ tdLienDetails?: Lien[]; casaHoldDetails?: Hold[] }> =>
  baseService.fetch({ url: "lien/inquiry", version: "cz/v1" });

const texts = nls.lienInquiry;

/** Lists the customer's pledged deposits and the amounts that are held back in accounts. */
export default screen(
  () =>
    viewModel({
      liens: reading(fetchTdLienAccounts),
    }),
  ({ liens }, dashboard) => (
    <Loaded reading={liens}>
      {({ tdLienDetails = [], casaHoldDetails = [] }) => (
        <>
          {!tdLienDetails.length && !casaHoldDetails.length && <EmptyState title={nls.common.noAccount} />}
          {tdLienDetails.length > 0 && (
            <PageSection heading={nls.deposit}>
              <Table
                label={nls.deposit}
                rows={tdLienDetails}
                columns={[
                  { key: "accountId", label: texts.accountNumber },
                  { key: "tdDeptNum", label: texts.depositNumber },
                  { key: "amount", label: texts.amount },
                ]}
                onOpen={({ accountId, tdDeptNum }) =>
                  dashboard.loadComponent("lien-details", { accountNumber: accountId.value, tdDeptNum })
                }
              />
            </PageSection>
          )}
          {casaHoldDetails.length > 0 && (
            <PageSection heading={nls.casahold}>
              <Table
                label={nls.casahold}
                rows={casaHoldDetails}
                columns={[
                  { key: "accountNumber", label: texts.accountNumber },
                  { key: "holdNum", label: texts.holdNum },
                  { key: "holdType", label: texts.holdType },
                  { key: "ipoHoldRefNum", label: texts.ipoHoldRefNum },
                  { key: "ipoCode", label: texts.ipoCode },
                  { key: "holdAmount", label: texts.holdAmount },
                  { key: "txnDate", label: texts.txnDate },
                  { key: "holdDesc", label: texts.holdDesc },
                ]}
              />
            </PageSection>
          )}
        </>
      )}
    </Loaded>
  ),
  { heading: texts.heading, reads: "liens" },
);
