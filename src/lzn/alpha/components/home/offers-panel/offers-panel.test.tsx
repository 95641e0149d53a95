/*
 * Follows a visitor from the list of products through a comparison of credit cards to an
 * application for one. Leaving the page is stubbed out, so what was chosen is read from the
 * session storage instead.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { press, rowOf } from "@/test/open";
import { visit } from "@/test/visit";

Object.assign(document.documentElement.dataset, { market: "alpha" });

test("up to three offers can be compared side by side, and the visitor can apply for one of them", async () => {
  vi.spyOn(location, "assign").mockImplementation(() => {});
  await visit("home", "bank-products");
  await press(/^Credit Cards Pay/);
  await screen.findByRole("heading", { name: "Explore our Credit Cards products" });
  await press("Credit Cards Know More");
  for (const name of ["Classic Card", "Gold Card", "Air Miles Card"])
    await userEvent.click(await screen.findByLabelText(`Compare ${name}`));
  // Three offers are chosen by now, which is the limit, so the box of a fourth is locked.
  expect(screen.getByLabelText("Compare First Card")).toBeDisabled();
  await press("Compare Offers");
  await rowOf(/Maximum Credit Limit.*\s2,00,000.*\s10,00,000.*\s5,00,000/);
  await press("Remove Classic Card");
  // The removed offer loses its column, while the others can still be applied for.
  expect(screen.queryByRole("columnheader", { name: "Classic Card" })).toBeNull();
  await press("Apply for Gold Card");
  await waitFor(() =>
    expect(JSON.parse(sessionStorage.getItem("sessionStorageData")!)).toMatchObject({ productCode: "PGCC1", selectedOfferId: "OF402" }),
  );
  const addresses = bank.calls.map(({ address }) => address).filter((address) => address.startsWith("GET offers/"));
  expect(new Set(addresses).size).toBe(addresses.length); // each offer is only read once
});
