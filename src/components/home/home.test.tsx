/*
 * Follows users from the list of products to an application, and checks what happens if the bank
 * fails on the way. The helpers bring up a component and press its cards and buttons by name,
 * while `bank` records the calls that it gets. Most journeys end in two places that are checked
 * together: the spied `location.assign`, and the data left in session storage for the application.
 * Where a test clears the spy or makes a call fail, it does so after the steps that still have to
 * work.
 */
import { existsSync } from "node:fs";
import { productTypes } from "@sandbox/products/data/product-catalogue";
import { cleanup, screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { choose, open, press, rowOf } from "@/test/open";
import { visit } from "@/test/visit";
import pictures from "../../../public/json/login/images.json";

/**
 * Leaving the page is only recorded, so that a test can go on to look at the address and the
 * stored data. The tests share this spy, which is why some of them clear it before the step they
 * check.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
/**
 * Returns null if nothing was stored yet, since `JSON.parse(null)` is null. That lets `waitFor`
 * try again instead of failing on a missing entry.
 */
const handedOn = () => JSON.parse(sessionStorage.getItem("sessionStorageData")!);
/**
 * Keeps addresses that contain "product" anywhere or end in "session". `GET
 * offers/OF101?productType=CASA` stays because of its query, but `GET me` is dropped, so the
 * expected lists needn't mention it.
 */
const addresses = () => bank.calls.map(({ address }) => address).filter((address) => /product|session$/i.test(address));

test("a visitor chooses an offer, and its application opens in a new session", async () => {
  await visit("home", "bank-products");
  expect(await screen.findAllByRole("button", { name: /Know More/ })).toHaveLength(7);
  await press("Savings Account Get modest interest rate on interest-bearing deposit account. Know More");
  await press("Everyday Savings Know More");
  expect((await screen.findAllByText("Minimum Balance")).length).toBeGreaterThan(1); // helps to choose an offer
  // This term comes after the first three, so it's hidden until the offer is expanded.
  expect(screen.queryByText("ATM Access")).toBeNull();
  const [more] = await screen.findAllByRole("button", { name: "More" });
  more!.click();
  expect(await screen.findByText("ATM Access")).toBeVisible();
  // Looking at offers must not open a session. That happens only on applying.
  expect(addresses()).not.toContain("POST session");
  // The buttons are in the order of the offers, so index 1 belongs to the second one, `OF102`,
  // which is expected as `selectedOfferId` below.
  (await screen.findAllByRole("button", { name: "Apply for this account online" }))[1]!.click();
  await waitFor(() => expect(left).toHaveBeenCalledWith(expect.stringContaining("homeModule=origination&homeComponent=product-base")));
  // Compares the whole list, so a repeated call would fail too: the terms of each offer are read
  // once, although applying asks for them again through `readTerms`.
  expect(addresses()).toEqual([
    "GET productTypes?status=ACTIVE",
    "GET productClass/CASA/productGroups?productType=SAVINGS",
    "GET productGroups/PGSAV1/offers",
    "GET offers/OF101?productType=CASA",
    "GET offers/OF102?productType=CASA",
    "GET offers/OF104?productType=CASA",
    "POST session",
  ]);
  expect(handedOn()).toEqual({
    productCode: "PGSAV1",
    productDescription: "Everyday Savings",
    productClassName: "CASA",
    productGroupMaxTerm: 0,
    selectedOfferId: "OF102",
    productType: "SAVINGS",
  });
});

test("a product type that can't be applied for here isn't shown", async () => {
  // Adds an active type of another class to the bank's answer. The count below must stay at 7.
  tell("GET productTypes?", ({ productTypes: known }: { productTypes: object[] }) => ({
    productTypes: [...known, { id: "GOLDH1", productClass: "METALS", status: "ACTIVE", sequence: 99 }],
  }));
  await visit("home", "bank-products");
  expect(await screen.findAllByRole("button", { name: /Know More/ })).toHaveLength(7);
});

test("if the products can't be read, only their place on the page says so", async () => {
  bank.fail("GET productTypes");
  await visit("home", "bank-products");
  expect(await screen.findByRole("button", { name: "Try again" })).toBeVisible();
  expect(screen.queryByText("The bank can't respond right now.")).toBeNull();
});

test("the picture of a product type is in the background, and every picture in the list exists", async () => {
  // Has both a class and a type, to show that the picture follows the type: `AUTOMOBILE`, not
  // `LOANS`.
  const productType = { id: "", productClass: "LOANS", productType: "AUTOMOBILE", status: "ACTIVE", sequence: 1 } as const;
  await open("product-groups", { params: { productType } });
  await waitFor(() => expect(document.querySelector("[style*='BG/AUTOMOBILE-product-bg.jpg']")).toBeInTheDocument());
  // The paths are relative to the working directory, so the tests have to be run from the
  // project's root.
  for (const name of pictures)
    for (const folder of ["", "medium/"]) expect(existsSync(`public/images/origination/BG/${folder}${name}-product-bg.jpg`)).toBe(true);
});

test("a customer applies for a loan without choosing an offer, in the existing session", async () => {
  await open("bank-products");
  await press("Auto Loans Drive your dream vehicle with low interest rate loans and easy EMI options. Know More");
  // Forgets earlier calls, so that `toHaveBeenCalledOnce` counts just the one caused by the next
  // press.
  left.mockClear();
  await press("Used Car Loan Know More");
  await waitFor(() => expect(left).toHaveBeenCalledOnce());
  expect(addresses()).toContain("GET productClass/LOANS/productGroups?isCollateralRequired=true&productType=AUTOMOBILE");
  expect(addresses()).not.toContain("POST session");
  expect(handedOn()).toMatchObject({ productCode: "PGAUTO2", collateralRequired: true, productType: "AUTOMOBILE" });
  // A loan's card opens the application directly, so no offer was chosen on the way.
  expect(handedOn()).not.toHaveProperty("selectedOfferId");
});

test("an application for an approval in principle has no step for offers", async () => {
  // Changes the sandbox's own catalogue in place, so it has to come before the page reads the
  // product types.
  Object.assign(productTypes.at(-1)!, { status: "ACTIVE" });
  await open("bank-products");
  await press(/^In Principle Approval/);
  await press("Home Loan Know More");
  await waitFor(() => expect(handedOn()).toMatchObject({ productCode: "PGHL1", inPrincipleApproval: true }));
  // Removes the first page, because `screen` searches the whole document and would also find its
  // list items.
  cleanup();
  await open("product-base", { params: { sessionStorageData: handedOn() } });
  await screen.findByRole("button", { name: "Start your Application" });
  // Strips the number in front of a step's name, so that a text such as `3Income` becomes
  // `Income`.
  const ahead = screen.getAllByRole("listitem").map(({ textContent }) => textContent?.replace(/^\d+/, ""));
  expect(ahead).toContain("Income");
  expect(ahead).not.toContain("Offers");
});

test("no new session is opened if the bank can't say whether a user is logged in", async () => {
  await open("bank-products");
  await press("Personal Loans Get unsecured loan to meet your current financial needs without pledging any security. Know More");
  // Fails only now, after the products were shown, so that the failure hits the step that applies.
  bank.fail("GET me");
  left.mockClear();
  await press("Personal Loan Know More");
  expect(await screen.findByText("The bank can't respond right now.")).toBeVisible();
  expect(addresses()).not.toContain("POST session");
  expect(left).not.toHaveBeenCalled();
});

test("a visitor who wants to buy a car sees the dealers, and can apply for the loan", async () => {
  await visit("home", "bank-products");
  await press("Auto Loans Drive your dream vehicle with low interest rate loans and easy EMI options. Know More");
  await press("Search Cars and Apply Know More");
  expect(await rowOf(/Pune Motors/)).toBeVisible();
  left.mockClear();
  await press("Apply Now");
  // The required boxes aren't ticked yet, so the form must not be submitted.
  expect(left).not.toHaveBeenCalled();
  for (const box of screen.getAllByRole("checkbox")) box.click();
  await choose("Dealer", "Pune Motors");
  await press("Apply Now");
  await waitFor(() => expect(left).toHaveBeenCalledOnce());
  // The choice of loan wasn't touched, so this is the preselected first product, together with the
  // chosen dealer's id.
  expect(handedOn()).toMatchObject({ productCode: "PGAUTO1", dealerId: "DL01" });
});

test("the public home page shows the bank's notices, and opens its guides", async () => {
  // Nothing is opened in the test; only the arguments of the call matter.
  const opened = vi.spyOn(window, "open").mockReturnValue(null);
  await visit("widgets/pre-login", "product-home");
  await waitFor(() => expect(screen.getByText(/need the Legal Entity Identifier/)).toBeVisible());
  await press("Click here for Guide to Beware of Frauds document.");
  await waitFor(() => expect(opened).toHaveBeenCalledWith("/sandbox/portal/FRAUDS_GUIDE_URL?from=bank", "_blank", "noopener"));
});
