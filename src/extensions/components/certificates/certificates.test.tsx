import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { formatDate } from "@/framework/base-models/formatters";
import { registerComponent } from "@/framework/registry";
import { bank } from "@/test/bank";
import { choose, enter, open, press } from "@/test/open";

test("The bank certifies an account's balance in figures and in words", async () => {
  registerComponent("balance-certificate", "certificates");
  await open("balance-certificate", { as: "retail" });
  await choose("Select Account", /Household/);
  await enter("As On Date", formatDate(new Date()));
  await press("View");
  expect(await screen.findByText(/This is to certify that the balance standing to the Credit/)).toHaveTextContent(
    /Asha Verma with Brimora Bank Pune Main Branch .* was ₹\s?[\d,.]+ \( Credit of Rupees .* Only \)\./,
  );
  await press("Download");
  await waitFor(() =>
    expect(bank.calls.at(-1)!.address).toMatch(/balancecertificate\?casaAccountNo=100100004121&asOnDate=[\d-]+&media=application\/pdf$/),
  );
});
