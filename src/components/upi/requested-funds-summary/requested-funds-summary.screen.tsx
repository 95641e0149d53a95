/*
 * Shows the requests for money, received or sent, and lets the customer pay, decline or remind.
 * Both sides come from one reading, and vm.side picks the list, the name column and the actions.
 * Paying goes through a dialog that is open as long as vm.paying holds a request; it ends on the
 * confirmation screen. Declining reads the requests again, while a reminder just shows a message.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import type { Column } from "@/framework/elements/api/display/columns";
import { Modal } from "@/framework/elements/api/display/modal";
import { Table } from "@/framework/elements/api/display/table";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Account } from "@/records/accounts";
import type { FundRequest } from "@/records/upi";
import { nls as generic } from "@/resources/nls/generic";
import { declineFundRequest, fetchFundRequests, payFundRequest, remind } from "../fund-requests";
import { nls } from "./texts";

const { FundsTableSection: labels, RequestedTransfer: sides, heading } = nls;

/** Requests for money between the customer and friends: those that the customer received, and those that the customer sent. */
export default screen(
  ({ dashboard }: ComponentParams) => {
    // The source is a separate observable with deep set to false, so MobX watches which account is
    // chosen but leaves the account object itself unconverted.
    const vm = viewModel({
      side: "received" as "received" | "sent",
      requests: reading(fetchFundRequests),
      paying: null as FundRequest | null,
      source: observable({ account: null as Account | null }, {}, { deep: false }),
      async pay() {
        // Taken out before the call, because vm.paying is cleared before the confirmation screen
        // needs these values. The dialog exists only while paying is set, and its account field is
        // required, so neither is null here.
        const { id, title, requestedFrom, amount } = vm.paying!;
        const from = vm.source.account!.id;
        const transactionResponse = await payFundRequest(id, from);
        // Closes the dialog. If the payment fails, this line isn't reached, and the dialog stays
        // open with the chosen account.
        vm.paying = null;
        await dashboard.loadComponent("confirm-screen", {
          transactionResponse,
          transactionName: nls.Pay.name,
          confirmScreenDetails: [
            { label: labels.amount, value: amount, main: true },
            { label: nls.Pay.paidTo, value: requestedFrom, main: true },
            { label: labels.title, value: title },
            { label: nls.Pay.from, value: from },
          ],
        });
      },
      async decline({ id }: FundRequest) {
        await declineFundRequest(id);
        // The bank's new state is read rather than changing the list here. After a failed decline
        // nothing is read.
        await vm.requests.read();
      },
      async remind({ id, requestedTo }: FundRequest) {
        await remind(id);
        // A reminder doesn't reload the lists; this message tells the customer that it was sent.
        showMessages(null, [`${nls.SendReminder.Remindersentsuccessfullyto} ${requestedTo}`], "SUCCESS");
      },
    });
    return vm;
  },
  (vm) => {
    const isReceived = vm.side === "received";
    // Stays undefined as long as there is no answer, so that the table can tell this from a side
    // without requests, which becomes an empty list. After a failure, the table gets the reading's
    // state together with these rows. Its key is the side, so switching builds a new table instead
    // of carrying over the old one's state.
    const rows = vm.requests.value && (vm.requests.value[vm.side] ?? []);
    // The name column shows the other party: who asked for a received request, and who was asked
    // for a sent one. The table adds a column for remarks if at least one row has any.
    const columns: Column<FundRequest>[] = [
      { key: "title", label: labels.title },
      isReceived ? { key: "requestedFrom", label: labels.requestedFrom } : { key: "requestedTo", label: labels.requestedTo },
      { key: "amount", label: labels.amount },
      { key: "requestDate", label: labels.requestDate },
      { key: "expiryDate", label: labels.expiryDate },
    ];
    // The constant keeps its narrowed type inside the dialog, where vm.paying could be null again
    // for the compiler.
    const { paying } = vm;
    return (
      <>
        <NavBar
          label={nls.componentHeader}
          options={[
            { id: "received", label: sides.ReceivedRequest },
            { id: "sent", label: sides.SendRequest },
          ]}
          {...field(vm, "side")}
        >
          <Table
            key={vm.side}
            label={nls.componentHeader}
            rows={vm.requests.failed ? { ...vm.requests, value: rows } : rows}
            empty={sides.none}
            columns={[...columns, !!rows?.some(({ remarks }) => remarks) && { key: "remarks", label: labels.remarks }]}
            actions={(request) =>
              isReceived
                ? [
                    {
                      label: heading.Pay,
                      // Nothing is paid yet: this opens the dialog, whose submit calls vm.pay.
                      onClick: () => {
                        vm.paying = request;
                      },
                    },
                    {
                      label: heading.Decline,
                      final: true,
                      yes: generic.common.yes,
                      question: format(nls.Decline.sure, { name: request.requestedFrom }),
                      // Comes after the question, which names the friend who asked for the money.
                      onClick: () => vm.decline(request),
                    },
                  ]
                : [{ label: heading.SendReminder, onClick: () => vm.remind(request) }]
            }
          />
        </NavBar>
        <ScreenButton mt="lg" size="md" to="create-fund-request">
          {nls.create}
        </ScreenButton>
        {paying && (
          <Modal
            title={heading.Pay}
            onClose={() => {
              vm.paying = null;
            }}
          >
            <p>{format(nls.Pay.sure, { amount: valueAsText(paying.amount), name: paying.requestedFrom })}</p>
            <FormPage
              submit={generic.common.yes}
              onSubmit={vm.pay}
              onCancel={() => {
                // Cancelling does the same as closing the dialog: it forgets the request and sends
                // nothing.
                vm.paying = null;
              }}
            >
              <AccountInput
                label={nls.Pay.from}
                taskCode="PC_F_FNP"
                required
                currency={paying.amount.currency}
                preselected="first"
                {...field(vm.source, "account")}
              />
            </FormPage>
          </Modal>
        )}
      </>
    );
  },
  { heading: nls.componentHeader, reads: "requests" },
);
