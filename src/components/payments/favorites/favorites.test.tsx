/*
 * Uses the favourites screen as a customer would, with the sandbox's payments behind it: removing,
 * paying and leaving. The conversion of saved payments is checked directly, without a screen.
 */
import { inr } from "@sandbox/data/amounts";
import { payments } from "@sandbox/payments/data/payments";
import { screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { provide } from "@/framework/component";
import { type ComponentParams, screen as template } from "@/framework/screen";
import { bank } from "@/test/bank";
import { agree, open, press } from "@/test/open";
import { type Favourite, favouriteOf } from "./model";

test("a favourite can be removed, even after a failed attempt, and another opens the transfer form with its payee", async () => {
  // Replaces the transfer form with one that only prints the payee's type and ID. The text
  // `domestic 7011` at the end thus proves that the favourite arrived as `transferObject`.
  provide(
    "payments-money-transfer",
    "payments",
    template(
      ({ params }: ComponentParams<{ transferObject: Favourite }>) => params.transferObject,
      ({ payeeId, payeeType }) => <p>{`${payeeType} ${payeeId}`}</p>,
    ),
  );
  await open("favorites");
  // Buttons have the same names on all cards, so queries are limited to the region with the
  // payee's name.
  const card = async (name: string) => within(await screen.findByRole("region", { name }));
  await userEvent.click((await card("Tom Hill")).getByRole("button", { name: "Remove" }));
  // Nothing resets this before the second attempt, which succeeds: the test relies on the failure
  // being used up by one request.
  bank.fail("DELETE payments/favorites");
  await agree("Remove");
  const question = await screen.findByRole("dialog");
  expect(await within(question).findByText("The bank can't respond right now."), "it can be tried again").toBeVisible();
  await agree("Remove");
  expect(await screen.findByText("Favorite removed successfully")).toBeVisible();
  await waitFor(() => expect(screen.queryByText("Tom Hill")).toBeNull());

  await userEvent.click((await card("Nila Kapoor")).getByRole("button", { name: "Pay Now" }));
  expect(await screen.findByText("domestic 7011")).toBeVisible();
});

test("a favourite that was already removed elsewhere disappears from the list", async () => {
  await open("favorites");
  await userEvent.click(within(await screen.findByRole("region", { name: "Tom Hill" })).getByRole("button", { name: "Remove" }));
  // Changed after the list was read, so the card is still there when the deletion is refused. The
  // card can then only vanish because `remove` reads the list after a failure too.
  payments.find(({ favourite, payeeNickName }) => favourite && payeeNickName === "Tom Hill")!.favourite = false;
  await agree("Remove");
  await waitFor(() => expect(screen.queryByText("Tom Hill")).toBeNull());
  expect(screen.getByText("There is no such favourite.")).toBeVisible();
});

test("a favourite transfer to an own account is called Self, and one of an unknown type has no type name", () => {
  const id = { value: "1", displayValue: "x1" };
  // There is no payee name and the type is neither a bill nor a draft, so the account name becomes
  // “Self”, and the nickname falls back to it. `SELFFT` has no payee type, hence the empty text.
  const saved = { id: "9", transactionType: "SELFFT", amount: inr(5), debitAccountId: id };
  expect(favouriteOf(saved)).toMatchObject({ nickName: "Self", accountName: "Self", payeeType: "", creditAccountId: null });
  expect(favouriteOf({ ...saved, transactionType: "SEPADIRECTDEBIT_PAYLATER" })).toMatchObject({ paymentType: "", payeeType: "" });
});

test("a company's user is asked before leaving the list", async () => {
  // The Cancel button exists only in the view with the table, which users outside the retail
  // segment get.
  const dashboard = await open("favorites", { as: "maker" });
  await press("Cancel");
  expect(dashboard.modalComponent).toBe("confirm-dialog");
});
