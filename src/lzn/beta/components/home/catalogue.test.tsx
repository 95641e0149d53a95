/*
 * Follows visitors and customers of the beta market from the product list towards an application
 * and checks that the state where they live goes along. The result is read from session storage,
 * where the product code and the state are kept as JSON. Visitors choose the state themselves,
 * while a customer's is already known, and a conflict between the two stops them. Tests with two
 * cases call cleanup in between, so that the first page's elements aren't found again.
 */
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { residence } from "@/components/home/residence";
import { choose, open, press } from "@/test/open";
import { visit } from "@/test/visit";

Object.assign(document.documentElement.dataset, { bankLayer: "off", market: "beta" });

// Leaving the page does nothing here, so the test keeps running and can read what was stored.
vi.spyOn(location, "assign").mockImplementation(() => {});
/**
 * Parses anew on every call so that waitFor can retry. While nothing is stored the result is null,
 * which fails the match instead of passing by accident.
 */
const handedOn = () => JSON.parse(sessionStorage.getItem("sessionStorageData")!);
const loan = "Personal Loan Get unsecured loan to meet your current financial needs without pledging any security. Know More";

test("visitors first choose the state where they live, which the application receives", async () => {
  await visit("widgets/pre-login", "product-home");
  expect(await screen.findByText("Your financial security guaranteed.")).toBeVisible();
  expect(screen.queryByRole("button", { name: "Login" })).toBeNull();
  expect(await screen.findByRole("button", { name: /^Certificate Of Deposit/ })).toBeVisible();
  await choose("Select State", "Texas");
  await press(loan);
  await press("Personal Loan Know More");
  await waitFor(() => expect(handedOn()).toMatchObject({ productCode: "PGPL1", selectedState: "TX" }));
});

test("the home page still has its heading when a visitor returns to it", async () => {
  await visit("origination", "wallet-product");
  await press("Sign up");
  await press("Cancel");
  await press("Yes");
  expect(await screen.findByRole("heading", { level: 1, name: "Welcome To Brimora Bank" })).toBeVisible();
  expect(screen.getByRole("combobox", { name: "Select State" })).toBeVisible();
});

test("visitors who haven't seen the home page choose their state after the product; for customers, it's already known", async () => {
  await visit("home", "bank-products");
  await press(loan);
  await press("Continue");
  // This visitor hasn't been asked for a state yet, so choosing a product isn't enough to
  // continue.
  expect(screen.getByText("Please select a state")).toBeVisible();
  await choose("Select State", "New York");
  await press("Continue");
  await press("Personal Loan Know More");
  await waitFor(() => expect(handedOn()).toMatchObject({ selectedState: "NY" }));

  cleanup();
  await open("apply-online", { as: "texan" });
  await press(loan);
  await press("Personal Loan Know More");
  await waitFor(() => expect(handedOn()).toMatchObject({ selectedState: "TX" }));
});

test("a customer who lives in another state than the chosen one can't continue", async () => {
  // Sets the chosen state directly, as the home page isn't visited here. NY conflicts with the TX
  // of this customer.
  residence.state = "NY";
  await open("apply-online", { as: "texan" });
  await press(loan);
  expect(await screen.findByText(/does not match the state you have selected/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Personal Loan Know More" })).toBeNull();

  cleanup();
  // The second case brings NY in the stored hand-off, so the mismatch has to be noticed on the
  // product's page as well.
  const handOff = { productCode: "PGPL1", productClassName: "LOANS", productType: "PERSONAL_LOAN", selectedState: "NY" } as const;
  // The customer has only logged in after choosing the state.
  await open("product-base", { as: "texan", params: { sessionStorageData: handOff } });
  expect(await screen.findByText(/does not match the state you have selected/)).toBeVisible();
  expect(screen.queryByRole("button", { name: "Start your Application" })).toBeNull();
});
