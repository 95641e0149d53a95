/*
 * Drives the two party searches the way an administrator would, by typing and pressing buttons,
 * against a test bank that records requests and can hold an answer back. The tests sign in first,
 * then bind an observable record to the component with `field`. What the component stores can so
 * be read from the record, while messages and focus are read from the screen.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { observable, observableRef } from "mobx";
import { expect, test, vi } from "vitest";
import type { Party } from "@/records/parties";
import { bank, signIn } from "@/test/bank";
import { calm } from "@/test/fill-in";
import { enter, press } from "@/test/open";
import { show } from "@/test/show";
import { field } from "../fields/field";
import { FormPage } from "../forms/form-page";
import { PartyInput } from "./party-input";
import { PartyNameSearch } from "./party-name-search";

test("a party is found by its id at once, and by its name from a list", async () => {
  signIn("adminmaker");
  const vm = observable({ party: null as Party | null }, { party: observableRef });
  show(<PartyInput {...field(vm, "party")} />);
  await press("Fetch");
  expect(await screen.findByText("Please enter Party ID or Party Name.")).toBeVisible();
  // `?` fails the `\w+` rule, so the check of the fields ends the run before `search` is called.
  // The empty attempt before got further, but `search` returned a text instead of a request. Hence
  // no request was sent for either.
  await enter("Customer ID", "9?");
  await press("Fetch");
  expect(await screen.findByText("Enter only alphanumeric values.")).toBeVisible();
  expect(bank.sent("GET parties")).toEqual([]);

  // Enter runs the same search as the button. As `alone` is set, the single match is chosen
  // without a list and then read again in full, which is where the addresses come from.
  await enter("Customer ID", "000900{Enter}");
  expect(await screen.findByText("Sample Textiles Ltd")).toBeVisible();
  expect(vm.party?.addresses?.[0]?.postalAddress.city).toBe("Coimbatore");
  // The control that had the focus is gone once a party is shown, so an effect moves the focus on.
  // It runs after rendering, hence the waiting.
  await waitFor(() => expect(screen.getByRole("button", { name: "Clear" })).toHaveFocus());

  await press("Clear");
  expect(vm.party).toBeNull();
  expect(screen.getByLabelText("Customer ID")).toHaveFocus();
  expect(screen.getByLabelText("Customer ID")).toHaveValue("");
  // An ID of one space doesn't block the search by name, as `search` trims both entries.
  await enter("Customer ID", " ");
  await enter("Party Name", "nobody{Enter}");
  expect(await screen.findByText(/information you have provided is incorrect/)).toBeVisible();
  // More than one name has to match here: a single match would be chosen at once, leaving no row
  // to press.
  await enter("Party Name", "a{Enter}");
  await press("Ravi Menon");
  await waitFor(() => expect(vm.party?.id.value).toBe("000527"));
});

test("if a customer ID was entered but not fetched, the form isn't sent and says so", async () => {
  signIn("adminmaker");
  const vm = observable({ party: null as Party | null }, { party: observableRef });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <PartyInput {...field(vm, "party")} />
    </FormPage>,
  );
  // Typing alone leaves `vm.party` null. Without `finds`, submitting doesn't fetch the party
  // either but reports the entry as unfinished.
  await enter("Customer ID", "000900");
  await press("Submit");
  expect(await screen.findByText("Choose Fetch to find this customer first.")).toBeVisible();
  expect(onSubmit).not.toHaveBeenCalled();
  await press("Fetch");
  await screen.findByText("Sample Textiles Ltd");
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalled());
});

// One search makes two requests, first for the list and then for the chosen party. Each is held
// back in turn, because the field can disappear during either.
test.each(["GET parties?partyId=000900&fullName=", "GET parties/000900?expand=addresses,contactPoints"])(
  "a customer who is found after the field has disappeared changes nothing: %s",
  async (late) => {
    signIn("adminmaker");
    const vm = observable({ party: null as Party | null }, { party: observableRef });
    show(<PartyInput {...field(vm, "party")} />);
    const answer = bank.hold(late);
    await enter("Customer ID", "000900");
    await press("Fetch");
    // The request must be under way before the field is removed, or there would be no late answer
    // to ignore.
    await waitFor(() => expect(bank.calls.map(({ address }) => address)).toContain(late));
    cleanup();
    answer();
    await calm();
    expect(vm.party).toBeNull();
  },
);

test("a name is searched only together with a customer ID, and choosing a result fills in the ID", async () => {
  signIn("adminmaker");
  const vm = observable({ partyId: "" });
  show(<PartyNameSearch {...field(vm, "partyId")} />);
  await enter("Customer Name", "asha{Enter}");
  expect(await screen.findByText("Please enter Customer ID to search.")).toBeVisible();
  expect(bank.sent("GET parties")).toEqual([]);
  await enter("Customer ID", "000412");
  await press("Search");
  await press("Asha Verma");
  await waitFor(() => expect(screen.queryByRole("table")).toBeNull());
  expect(vm.partyId).toBe("000412");
  expect(screen.getByLabelText("Customer Name")).toHaveValue("");
  // Choosing has emptied a required name. No error appears because `PartySearch` renders its
  // fields anew after a choice.
  expect(screen.queryByText("Please provide valid Party Name.")).toBeNull();
});
