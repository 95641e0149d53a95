/*
 * Checks how a bank code and the bank it belongs to stay in step, whether the code is typed,
 * stored beforehand or found through the search window. The tests keep both in an observable `vm`,
 * act on the field and compare `vm` with what the screen says. The rule behind them is that a form
 * may be sent only with a code whose bank was found. A code that no bank has and a code that
 * couldn't be checked lead to different errors.
 */
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable, observableRef } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test, vi } from "vitest";
import { clearReadCache } from "@/base-models/service/sharing";
import { type Bank, type BankNetwork, fetchBank } from "@/records/banks";
import { bank, signIn } from "@/test/bank";
import { choose, press, type } from "@/test/open";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import { BankCode } from "./bank-code";
import { settleBank } from "./banks";
import { NationalClearingCode } from "./national-clearing-code";

/**
 * Shows a required code field in a form, with no bank in the record. A code passed here thus
 * counts as stored, and the field looks it up on its own when it appears. Returns the record and
 * the mock that tells whether the form was sent.
 */
function open(network: BankNetwork, code = "") {
  signIn("retail");
  const vm = observable({ code, bank: null as Bank | null }, { bank: observableRef });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <BankCode network={network} required {...field(vm, "code")} bank={field(vm, "bank")} />
    </FormPage>,
  );
  return { vm, onSubmit };
}

test("a code is verified before it is sent, and its bank is shown", async () => {
  const { vm, onSubmit } = open("IFSC");
  const code = screen.getByRole("textbox", { name: "IFSC Code" });
  await userEvent.type(code, "nrth0000999");
  await press("Submit");
  expect(await screen.findByText("Please enter valid code")).toBeVisible();
  // Replaces the last three characters, which makes the code "nrth0000101". The record later holds
  // it in capitals.
  await userEvent.type(code, "{Backspace>3}101");
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(code).toHaveAccessibleDescription(/^Northern Bank, 1 Market Street, Delhi/);
  expect(vm).toMatchObject({ code: "NRTH0000101", bank: { name: "Northern Bank" } });
  await userEvent.type(code, "{Backspace}");
  // Any edit drops the bank at once, so the record never pairs a changed code with the earlier
  // bank. Typing the missing digit again isn't enough: the bank returns only after the field is
  // left.
  expect(vm.bank).toBeNull();
  await userEvent.type(code, "1");
  await userEvent.tab();
  await waitFor(() => expect(vm.bank?.name).toBe("Northern Bank"));
});

test("if another network is chosen, the bank is looked up again, as the network may not reach it", async () => {
  signIn("retail");
  const vm = observable({ code: "NRTH0000101", bank: null as Bank | null, codeType: "NEFT" }, { bank: observableRef });
  const onSubmit = vi.fn();
  // Being an observer, this wrapper renders again when `vm.codeType` changes and so passes the new
  // type on to the field.
  const Code = observer(() => <BankCode network="IFSC" codeType={vm.codeType} {...field(vm, "code")} bank={field(vm, "bank")} />);
  show(
    <FormPage onSubmit={onSubmit}>
      <Code />
    </FormPage>,
  );
  await waitFor(() => expect(vm.bank?.name).toBe("Northern Bank"));
  const inRtgs = "GET financialInstitution/domesticClearingDetails/RTGS/NRTH0000101";
  // Announced twice because two look-ups can follow: one by the field's effect when the type
  // changes, whose error is ignored, and one by the check when the form is sent.
  bank.fail(inRtgs, 404);
  bank.fail(inRtgs, 404);
  act(() => {
    vm.codeType = "RTGS";
  });
  await press("Submit");
  expect(await screen.findByText("Please enter valid code")).toBeVisible();
  expect(onSubmit).not.toHaveBeenCalled();
});

test("of several banks with similar codes, the one with the entered code is used", async () => {
  const place = { network: "IFSC", codeType: "NEFT", tellsAlike: true } as const;
  signIn("retail");
  expect(await fetchBank(place, "nrth0000202")).toMatchObject({ code: "NRTH0000202", city: "Mumbai" });
  // The first code shares its opening eight characters with the one found above, the second
  // doesn't. Both must be rejected rather than answered with a bank whose code is merely similar.
  for (const unknown of ["NRTH0000999", "XXXX0000999"]) await expect(fetchBank(place, unknown)).rejects.toMatchObject({ status: 404 });
});

test("a stored code is looked up, and a code that couldn't be checked isn't called invalid", async () => {
  const { vm, onSubmit } = open("SWIFT", "THMSGB2LXXX");
  // Nobody has touched the field yet. The look-up comes from the effect that runs on mounting when
  // there is a code but no bank.
  await waitFor(() => expect(vm.bank?.name).toBe("Thames Bank"));
  // No status is given here, unlike the 404 elsewhere in these tests, which means that no bank has
  // the code. This failure leaves open whether the code is right.
  bank.fail("GET financialInstitution/bicCodeDetails/HDSNUS33XXX");
  await userEvent.clear(screen.getByRole("textbox"));
  await userEvent.type(screen.getByRole("textbox"), "HDSNUS33XXX");
  await press("Submit");
  expect(await screen.findByText("We couldn't check this. Please try again.")).toBeVisible();
  expect(onSubmit).not.toHaveBeenCalled();
  // Makes the next look-up ask the bank again instead of relying on earlier reads.
  clearReadCache();
  // Stores the bank from outside the field. Since its code then equals the entered one, `BankCode`
  // stops passing a check to the text field, and the old error goes away.
  await act(() => settleBank({ network: "SWIFT" }, field(vm, "code"), field(vm, "bank"))); // as when the form is saved as a draft
  expect(screen.getByRole("textbox")).toBeValid();
  expect(screen.queryByText("We couldn't check this. Please try again.")).toBeNull();
});

test("a bank is found by its name and place", async () => {
  const { vm } = open("SWIFT");
  await press("Search SWIFT Code");
  const dialog = within(await screen.findByRole("dialog"));
  const search = () => userEvent.click(dialog.getByRole("button", { name: "Search" }));
  // The search is refused with no criterion and again with one. Only from two on does it reach the
  // bank, which here finds nothing in "Nowhere".
  await search();
  expect(await dialog.findByText("Please enter any one")).toBeVisible();
  // The space at the end stays in the field for all the searches below and must not keep "Hudson
  // Bank" from being found.
  await userEvent.type(dialog.getByLabelText("Bank Name"), "hudson bank ");
  await search();
  expect(await dialog.findByText("Please Enter One More Search Criteria")).toBeVisible();
  await userEvent.type(dialog.getByLabelText("City"), "Nowhere");
  await search();
  expect(await dialog.findByText("No data to display.")).toBeVisible();
  await userEvent.clear(dialog.getByLabelText("City"));
  await choose("Country", "United States");
  await search();
  const columns = (await dialog.findAllByRole("columnheader")).map(({ textContent }) => textContent);
  expect(columns).toEqual(["Bank", "Branch Name", "Address", "Bank Code", "City", "State", "Country"]);
  // The table shows the name of the country, not its code.
  expect(dialog.getByRole("cell", { name: "United States" })).toBeVisible();
  await userEvent.click(await dialog.findByRole("button", { name: "Hudson Bank" }));
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(vm).toMatchObject({ code: "HDSNUS33XXX", bank: { name: "Hudson Bank" } });
});

test("the code can also be submitted in the window of the search", async () => {
  const { vm } = open("IFSC");
  await press("Search IFSC Code");
  const dialog = within(await screen.findByRole("dialog"));
  // Searched for within the dialog, as the field on the page has the same label.
  const code = dialog.getByRole("textbox", { name: "IFSC Code" });
  await userEvent.type(code, "nrth0000999");
  await press("Submit bank code");
  // An unknown code leaves the window open, so it can be corrected there.
  expect(await dialog.findByText("Please enter valid code")).toBeVisible();
  await userEvent.type(code, "{Backspace>3}101");
  await press("Submit bank code");
  await waitFor(() => expect(screen.queryByRole("dialog")).toBeNull());
  expect(vm).toMatchObject({ code: "NRTH0000101", bank: { name: "Northern Bank" } });
});

test("choosing another type of national code clears the code and its bank", async () => {
  signIn("retail");
  const vm = observable({ type: "", code: "", bank: null as Bank | null }, { bank: observableRef });
  show(<NationalClearingCode type={field(vm, "type")} {...field(vm, "code")} bank={field(vm, "bank")} />);
  await choose("NCC Type", "Fedwire");
  await userEvent.type(screen.getByRole("textbox", { name: "NCC Code" }), "021000099");
  await userEvent.tab();
  await waitFor(() => expect(vm.bank?.name).toBe("Hudson Bank"));
  // Exactly one call shows that typing doesn't look anything up; leaving the field does.
  expect(bank.sent("GET financialInstitution/nationalClearingDetails/FEDWIRE/021000099")).toHaveLength(1);
  await choose("NCC Type", "Sort code");
  expect(vm).toMatchObject({ code: "", bank: null });
});

test("a search with too many results says so", async () => {
  open("IFSC");
  await press("Search IFSC Code");
  await type("Bank Name", "northern");
  // Enter sends the search form from within the field.
  await type("Branch Name", "main{Enter}");
  expect(await screen.findByText(/returned more than the maximum number of records/)).toBeVisible();
  // The matches that did arrive are listed along with the notice, not replaced by it.
  expect(await screen.findAllByRole("button", { name: "Northern Bank" })).toHaveLength(10);
});
