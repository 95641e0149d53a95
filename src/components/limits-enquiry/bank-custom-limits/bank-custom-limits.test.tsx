import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, open, press } from "@/test/open";

test("whoever saves limits before the bank has told from which day they count waits for that", async () => {
  const answer = bank.hold("GET limitPackages/config/effectiveToday");
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  await choose("Transactions", "Internal Transfer");
  const [entry] = await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Amount" });
  await userEvent.type(entry!, "100");
  await press("Save");
  answer();
  expect(await screen.findByText(/^You initiated a request to revise user limits/)).toBeVisible();
});

test("a limit above the bank's is refused with the reason", async () => {
  await open("bank-custom-limits", { as: "adminmaker", params: { userId: "retail" } });
  await choose("Transactions", "Internal Transfer");
  const [entry] = await screen.findAllByRole("textbox", { name: "Revised Limit, Daily Amount" });
  await userEvent.type(entry!, "99999999999");
  await press("Save");
  expect(await screen.findByText(/Total Cumulative Amount for the day cannot exceed the defined bank limit/)).toBeVisible();
});
