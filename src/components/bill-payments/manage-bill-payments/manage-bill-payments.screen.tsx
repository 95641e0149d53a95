/*
 * Lists the customer's registered billers in sections by group, with a search and buttons to
 * related screens. The registrations are read once for all groups, pass through the search box and
 * are then divided by `inGroup`, so that a search covers every section at once.
 */
import { Group, Stack, Title } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { screen, viewModel } from "@/framework/screen";
import { type BillerRegistration, fetchRegisteredBillers } from "@/records/biller-registrations";
import { nls } from "../manage-bill-payments.texts";
import { BillerTable } from "./biller-table";
import { groups, inGroup } from "./groups";

const { heading, labels, messages, billerTypeHeadings } = nls;

/** A registration, with the name of its category for the search. */
interface Listed extends BillerRegistration {
  /**
   * The search box is given names of fields in the row itself, so the name is copied up from the
   * nested `category`. It stays undefined for a registration without a category.
   */
  categoryName?: string;
}

const manageBillPayments = () =>
  viewModel({
    billers: reading(async () => (await fetchRegisteredBillers()).map((one): Listed => ({ ...one, categoryName: one.category?.name }))),
  });

/** The customer's billers in groups. A search hides the groups without a match. */
const Billers = observer(({ all }: { all: readonly Listed[] }) => {
  return (
    <SearchBox rows={all} searchFields={["billerNickName", "categoryName"]} searchBy={labels.searchFields} none={messages.noSearchRecord}>
      {(found) => {
        const registrations = found as readonly Listed[];
        return groups.map((group) => {
          const own = inGroup(registrations, group);
          // This compares the arrays by identity, not by content. While the search box hands on
          // `all` itself, an empty group keeps its heading and its table says that there is
          // nothing. With any other array, empty groups disappear, so a search that only finds a
          // RECHARGE biller leaves one section.
          if (!own.length && registrations !== all) return null;
          return (
            <section key={group}>
              <Title order={2} size="h4" mb="sm">
                {billerTypeHeadings[group]}
              </Title>
              <BillerTable group={group} registrations={own} />
            </section>
          );
        });
      }}
    </SearchBox>
  );
});

/** The overview of the customer's billers and bills. */
export default screen(
  manageBillPayments,
  ({ billers }) => (
    <Stack>
      <Group gap="xs">
        <ScreenButton to="register-biller">{labels.registerBiller}</ScreenButton>
        <ScreenButton variant="default" to="quick-bill-payment">
          {labels.quickBillPay}
        </ScreenButton>
        <ScreenButton variant="default" to="payment-history">
          {labels.paymentHistory}
        </ScreenButton>
      </Group>
      <Loaded reading={billers} empty={messages.noBillerRegistered}>
        {(all) => <Billers all={all} />}
      </Loaded>
    </Stack>
  ),
  { heading: heading.bills, reads: "billers" },
);
