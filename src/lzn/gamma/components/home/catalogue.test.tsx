/*
 * Follows two ways from the catalogue into an application: a visitor's payday loan and a
 * customer's vehicle loan. Both end by leaving the page, with the choices handed on in the session
 * storage.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";
import { visit } from "@/test/visit";

Object.assign(document.documentElement.dataset, { bankLayer: "off", market: "gamma" });

/**
 * Keeps the page from really being left, and counts the attempts.
 */
const left = vi.spyOn(location, "assign").mockImplementation(() => {});
const handedOn = () => JSON.parse(sessionStorage.getItem("sessionStorageData")!);

test("in the states that allow it, a payday loan opens the application directly", async () => {
  await visit("home", "bank-products");
  expect(await screen.findAllByRole("button", { name: /Know More/ })).toHaveLength(3);
  await press(/^Payday Borrow/);
  // New York is refused and Texas accepted. The state is asked for again after Cancel, so the
  // refusal isn't final.
  await choose("Select State", "New York");
  await press("Continue");
  expect(await screen.findByText("The bank may not offer this product in your state.")).toBeVisible();
  expect(left).not.toHaveBeenCalled();
  await press("Cancel");
  await press(/^Payday Borrow/);
  await choose("Select State", "Texas");
  await press("Continue");
  await waitFor(() => expect(left).toHaveBeenCalledOnce());
  expect(handedOn()).toMatchObject({ productCode: "PGPAY1", productType: "PAYDAY", selectedState: "TX" });
});

test("a customer's state is already known, and a vehicle loan leads to the dealers, if there are any", async () => {
  await open("apply-online", { as: "texan" });
  await press(/^Vehicle Loans/);
  await choose("Dealer", "Pune Motors");
  for (const box of screen.getAllByRole("checkbox")) box.click();
  // The spy is shared by both tests. Without this, the call from the first one would count as
  // well.
  left.mockClear();
  await press("Apply Now");
  await waitFor(() => expect(left).toHaveBeenCalledOnce());
  expect(handedOn()).toMatchObject({ productCode: "PGVEH1", dealerId: "DL01", selectedState: "TX" });
  expect(bank.calls.filter(({ address }) => address === "GET dealers")).toHaveLength(1);
});
