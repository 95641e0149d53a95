/*
 * Opens four pages while one request of each is held unanswered, and expects a text that doesn't
 * depend on that request to become visible.
 */
import { keyOf } from "@sandbox/data/cards";
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { open } from "@/test/open";

test.each([
  ["card-details", `accounts/cards/credit/${keyOf("5100000000004147")}/limit`, "Total Amount Due"],
  ["loan-details", "cz/v1/accounts/loan?status=CLOSED", "Sanctioned Amount"],
  ["payee-list", "payments/payeeGroup/706/payees/peerToPeer/7061", "Corner Bakery"],
  ["profile", "parties/me/addresses", "Date of Birth"],
])(
  "%s is shown even if the bank never answers %s",
  async (name, held, text) => {
    // Must come before the page opens, or the request could be answered first.
    bank.hold(`GET ${held}`);
    await open(name);
    // The text may occur several times, so the first match counts.
    expect((await screen.findAllByText(text, {}, { timeout: 20_000 }))[0]).toBeVisible();
  },
  60_000,
);
