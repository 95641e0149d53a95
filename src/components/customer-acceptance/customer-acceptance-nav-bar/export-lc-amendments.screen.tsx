/*
 * Reads the amendments of export letters of credit and shows them in a table with the customer's
 * answer to each. Opening a row passes on two IDs, that of the letter of credit and that of the
 * amendment, since the details screen is given both.
 */
import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import { Table } from "@/framework/elements/api/display/table";
import { screen, viewModel } from "@/framework/screen";
import type { LetterOfCreditAmendment } from "@/records/trade-finance";
import { nls as details } from "@/resources/nls/lc-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { nls as letters } from "@/resources/nls/view-letter-of-credit";
import { nls } from "../discrepancies.texts";

const { labels } = nls;

/**
 * Handed to the reading as a function, so the request is made when the reading calls it and not
 * when this module loads.
 */
const fetchExportAmendments = (): Promise<readonly LetterOfCreditAmendment[]> =>
  fetchList("letterOfCreditAmendments", { url: "letterofcredits/amendments" });

/** Lists the amendments of letters of credit for a company's exports. */
export default screen(
  () => viewModel({ amendments: reading(fetchExportAmendments) }),
  ({ amendments }, dashboard) => (
    <Table
      label={letters.amendments.amendmentTable}
      rows={amendments}
      empty={errors.messages.noDataFound}
      columns={[
        { label: labels.LCNumber, key: "lcId" },
        { label: letters.amendments.amendmentNumber, key: "id" },
        { label: details.labels.applicantName, key: "counterPartyName" },
        { label: details.amendments.dateOfAmendment, key: "amendmentDate" },
        { label: details.amendments.newLcAmount, key: "newAmount" },
        {
          label: labels.resolution,
          key: "customerAcceptanceStatus",
          // An amendment without a status counts as not resolved yet. Otherwise the status is
          // itself the key of the text to show.
          value: ({ customerAcceptanceStatus: status }) => (status ? letters.resolution[status] : labels.notresolved),
        },
      ]}
      onOpen={({ lcId, id }) => dashboard.loadComponent("view-amend-lc-application-details", { lcId, amendmentId: id })}
    />
  ),
  { reads: "amendments" },
);
