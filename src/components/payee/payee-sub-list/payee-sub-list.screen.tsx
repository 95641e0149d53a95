/*
 * Lists the payees of one group, with a button to add another one to it unless the user is
 * corporate. The group and the countries come as parameters, and each payee of the group passes
 * through `withAddress` before the table gets it. `Promise.all` keeps the group's order, and a
 * single failure fails the whole reading. A group without `listPayees` gives an empty table.
 */
import { Stack } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { configuration } from "@/base-models/constants/constants";
import type { Option } from "@/framework/elements/api/display/options";
import { Table } from "@/framework/elements/api/display/table";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type ComponentParams, screen } from "@/framework/screen";
import { type Payee, type PayeeGroup, payeeAccount, withAddress } from "@/records/payees";
import { AddPayee } from "../add-payee";
import { nls } from "../payee.texts";
import { actionsOn } from "../payee-actions";
import { nls as texts } from "./texts";

/** The payees of one group, i.e. the ways to pay one person or company. */
export default screen(
  ({ params }: ComponentParams<{ group: PayeeGroup; countries?: readonly Option[] }>) => ({
    ...params,
    payees: reading(() => Promise.all((params.group.listPayees ?? []).map(withAddress))),
  }),
  ({ group, countries, payees }, dashboard) => (
    <Stack gap="sm">
      <Table
        label={group.name}
        rows={payees}
        columns={[
          {
            key: "nickName",
            label: nls.nickname,
            // Passes the group's picture along with the payee's, so that one remains for a payee
            // without a picture of its own.
            before: (payee: Payee) => <Portrait size="sm" name={payee.nickName} picture={[payee.contentId, group.contentId]} />,
          },
          { key: "payeeType", label: nls.acctype, value: ({ payeeType }) => nls.type[payeeType] },
          { key: "account", label: nls.details, value: payeeAccount },
        ]}
        actions={(payee) => actionsOn(payee, dashboard, countries)}
      />
      {configuration.userSegment !== "CORP" && (
        <div>
          <AddPayee groupId={group.groupId} label={texts.newAccount} />
        </div>
      )}
    </Stack>
  ),
  { reads: "payees" },
);
