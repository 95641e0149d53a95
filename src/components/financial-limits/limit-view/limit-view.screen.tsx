/*
 * Reads one limit by the id in the parameters and shows its details as rows, with a delete action
 * if the user's segment and the limit's owner allow it. The rows come from `limitRows`, and
 * nothing is rendered from the limit until `Loaded` has it.
 */
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { RecordPage } from "@/framework/elements/api/forms/record-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { deleteLimit, fetchLimitDetails } from "../definitions";
import { nls } from "../financial-limits.texts";
import { limitRows } from "../limit-rows";

const limitView = ({ params: { id } }: ComponentParams<{ id: string }>) =>
  viewModel({
    limit: reading(() => fetchLimitDetails(id)),
  });

/** The details of a limit. The bank's staff can delete the bank's limits, and a company's administrators the company's. */
export default screen(
  limitView,
  (vm) => (
    <Loaded reading={vm.limit}>
      {(limit) => {
        // The two flags are compared as an exclusive or. Staff (true) with a limit of another
        // owner (false) may delete, and so may other users (false) with a `CORPADMIN` limit
        // (true). Staff who open a `CORPADMIN` limit get the edit message instead of the action,
        // and other users who open a limit that isn't `CORPADMIN` get neither.
        const isStaff = configuration.userSegment === "ADMIN";
        const isCompanys = limit.owner === "CORPADMIN";
        return (
          <RecordPage
            heading={nls.info.viewHeader}
            note={isStaff !== isCompanys && <p>{nls.info.viewMessage}</p>}
            rows={limitRows(limit)}
            actions={[
              isStaff !== isCompanys && {
                label: nls.limit.tranasctionName,
                final: true,
                question: nls.common.deleteMessage,
                transactionName: nls.limit.tranasctionName,
                messages: { AUTO_AUTH: nls.common.DELETESUCESSFULL },
                onClick: () => deleteLimit(limit.limitId!),
              },
            ]}
          >
            {isStaff && isCompanys && <p>{nls.info.editMessage}</p>}
          </RecordPage>
        );
      }}
    </Loaded>
  ),
  { reads: "limit" },
);
