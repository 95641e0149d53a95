/*
 * Drives the address fields and the choice of a delivery place the way a user would, against a
 * simulated bank. The tests sign in, bind a component to an observable record and then look at the
 * screen, at the record or at the calls that the bank received. Calls that should go wrong are
 * announced with `bank.fail` before the step that causes them. Lists arrive asynchronously, so a
 * test has to wait for a field to show its value before it relies on the options.
 */
import { act, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { nls as form } from "@/resources/nls/form";
import { bank, signIn } from "@/test/bank";
import { choose, pick, press, type } from "@/test/open";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { AddressInput } from "./address-input";
import { newDelivery } from "./delivery";
import { DeliveryLocation } from "./delivery-location";

/**
 * A complete address in a country with states. Tests copy it into an observable of their own, so
 * changes in one test don't reach the next.
 */
const place = { line1: "1 Hill Road", line2: "", city: "Pune", state: "MH", country: "IN", zipCode: "411001" };
/**
 * Returns null if there is no such field, where `getByRole` would throw, so tests can also check
 * that a field is absent.
 */
const select = (name: string) => screen.queryByRole("combobox", { name });

test("choosing another country clears the state, and none is asked for in a country without states", async () => {
  signIn("retail");
  const address = observable({ ...place });
  const onSubmit = vi.fn();
  const onCountry = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <AddressInput address={address} onCountry={onCountry} />
    </FormPage>,
  );
  // The record holds the code "MH". The field can show "Maharashtra" only after the states of
  // India have been read.
  await waitFor(() => expect(select("State")).toHaveValue("Maharashtra"));
  await choose("Country", "United States");
  // The callback receives the name of the country, while the record stores its code.
  expect(onCountry).toHaveBeenCalledWith("United States");
  expect(address.state).toBe("");
  await press("Submit");
  expect(await screen.findByText("Please select a state")).toBeVisible();
  await choose("Country", "Singapore");
  // An empty list of states removes the field, and with it the error that blocked the form a
  // moment ago.
  await waitFor(() => expect(select("State")).toBeNull());
  // Turns "Pune" into "Pun*", which isn't accepted as the name of a place. The later
  // "{Backspace}e" restores it, and the zip code 411001 also passes the general pattern used for
  // Singapore, so the last attempt goes through.
  await type("City", "{Backspace}*");
  await press("Submit");
  expect(await screen.findByText("Please enter a valid city")).toBeVisible();
  await type("City", "{Backspace}e");
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("a zip code in the United States has five digits, or nine with a hyphen after the fifth", async () => {
  signIn("retail");
  const address = observable({ ...place, country: "US", state: "TX", zipCode: "" });
  show(<AddressInput address={address} />);
  const code = screen.getByLabelText("Zip Code");
  // Leaving the field drops whatever isn't a digit and puts a hyphen after the fifth: "78701o4321"
  // becomes "787014321" and then "78701-4321". With only four digits, "7870" stays as it is and
  // fails the pattern.
  for (const [typed, kept, isRight] of [
    ["7870", "7870", false],
    ["78701", "78701", true],
    ["78701o4321", "78701-4321", true],
  ] as const) {
    await userEvent.clear(code);
    await userEvent.type(code, typed);
    // The code is regrouped and checked when the field is left, so the test has to move on before
    // it looks at the value.
    await userEvent.tab();
    await waitFor(() => expect(code).toHaveValue(kept));
    await waitFor(() => expect(!!screen.queryByText("Please enter a valid zip code")).toBe(!isRight));
  }
});

test("the zip code is optional in a country that doesn't use any", async () => {
  signIn("retail");
  const address = observable({ ...place, state: "", zipCode: "" });
  show(<AddressInput address={address} />);
  expect(screen.getByLabelText("Zip Code")).toBeRequired();
  // Changes the record directly rather than through the country field. That is enough, because the
  // component observes `address.country`, and "AE" is among the countries without postal codes.
  act(() => void Object.assign(address, { country: "AE" }));
  await waitFor(() => expect(screen.getByLabelText("Zip Code")).not.toBeRequired());
});

test("with `hideState`, the state isn't asked for, and the states aren't read", async () => {
  signIn("retail");
  show(<AddressInput address={observable({ ...place })} hideState />);
  // Once the country shows its name, the lists have begun to arrive. Without this wait, the check
  // for calls below could pass simply because nothing had been read yet.
  await waitFor(() => expect(select("Country")).toHaveValue("India"));
  expect(select("State")).toBeNull();
  expect(bank.sent("GET enumerations/country/IN/state")).toEqual([]);
});

test("something can be sent to a branch or to one of the customer's own addresses", async () => {
  signIn("retail");
  const delivery = observable(newDelivery());
  const onSubmit = vi.fn();
  const { unmount } = show(
    <FormPage onSubmit={onSubmit}>
      <DeliveryLocation delivery={delivery} />
    </FormPage>,
  );
  await pick("Branch Near Me");
  await choose("City", "Kochi");
  await choose("Branch", "Kochi Main Branch");
  expect(await screen.findByText(/3 Harbour Street/)).toBeVisible();
  expect(delivery).toMatchObject({
    deliveryOption: "BRN",
    branchCode: "1002",
    address: { city: "Kochi", branchName: "Kochi Main Branch" },
  });
  // Rendering the form anew with the same record imitates a return to the page: the chosen branch
  // must come back from the record alone.
  unmount();

  show(
    <FormPage onSubmit={onSubmit}>
      <DeliveryLocation delivery={delivery} />
    </FormPage>,
  );
  await waitFor(() => expect(select("Branch")).toHaveValue("Kochi Main Branch")); // after Back
  await pick("My Address");
  // Switching to the other kind of delivery must not leave the earlier branch in the record.
  expect(delivery.branchCode).toBe("");
  expect(await screen.findByText(/14 Lake View Road/), "the address that the bank writes to is chosen from the start").toBeVisible();
  await choose("Address Type", "Work");
  expect(await screen.findByText("Selected address is not available")).toBeVisible();
  await press("Submit"); // doesn't send the form yet
  await choose("Address Type", "Postal");
  await press("Submit");
  // Both presses of Submit count on the same mock, so a single call also proves that the first
  // press, with an unavailable address, was held back.
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
  expect(delivery).toMatchObject({
    deliveryOption: "ACC",
    addressType: "PST",
    addressTypeDescription: "Postal",
    address: { line1: "14 Lake View Road", zipCode: "411038" },
  });
});

test("if the bank has no names for types of addresses, the customer's own ones are listed by their lines", async () => {
  signIn("retail");
  // Has to come before the form is shown, as rendering it is what reads the names.
  bank.fail("GET enumerations/addressType", 404);
  const delivery = observable({ ...newDelivery(), deliveryOption: "ACC" as const });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <DeliveryLocation delivery={delivery} />
    </FormPage>,
  );
  await waitFor(() => expect(select("Address Type")).toHaveDisplayValue(/^14 Lake View Road/));
  await press("Submit");
  await waitFor(() => expect(onSubmit).toHaveBeenCalledOnce());
});

test("the form isn't sent if the branch's address couldn't be read", async () => {
  signIn("retail");
  const delivery = observable({ ...newDelivery(), deliveryOption: "BRN" as const });
  const onSubmit = vi.fn();
  show(
    <FormPage onSubmit={onSubmit}>
      <DeliveryLocation delivery={delivery} />
    </FormPage>,
  );
  await waitFor(() => expect(screen.getByRole("combobox", { name: "City" })).toBeEnabled());
  // Set only now, when the cities are already there, so that the failure meets the read that
  // follows the choice of a city.
  bank.fail("GET locations/branches");
  await choose("City", "Kochi"); // which has one branch
  await waitFor(() => expect(screen.getByRole("combobox", { name: "Branch" })).toHaveDisplayValue("Kochi Main Branch"));
  await press("Submit");
  // The branch is selected, but its address is unknown. The form says that something couldn't be
  // checked instead of sending an incomplete delivery.
  expect(await screen.findByText(form.notChecked)).toBeVisible();
  expect(onSubmit).not.toHaveBeenCalled();
});
