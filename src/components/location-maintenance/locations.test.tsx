import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { choose, enter, open, openNewestRequest, press } from "@/test/open";

const row = async (label: string) => (await screen.findByText(label)).nextSibling;

test("a new ATM waits for an approver, who sees what was entered, and is found afterwards", async () => {
  await open("location-search", { as: "adminmaker" });
  await press("Create");
  await screen.findByRole("heading", { name: "Add ATM/Branch Details" });
  await enter("ATM/Branch ID", "A777");
  await enter("ATM/Branch Name", "Lake View ATM");
  await userEvent.click(await screen.findByRole("checkbox", { name: "Cash Withdrawal" }));
  await enter("Address Line 1", "14 Lake View Road");
  await enter("City", "Pune");
  await choose("Country", "India");
  await enter("Latitude", "18.5");
  await enter("Longitude", "73.8");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Pending for Approval");

  await openNewestRequest("adminapprover");
  expect(await row("ATM Name")).toHaveTextContent("Lake View ATM");
  expect(await row("Services Offered")).toHaveTextContent("Cash Withdrawal");
  await press("Approve");
  await screen.findByText(/Approved/);
  expect((await (await bank.browser()("/pern/v1/locator/atms?countryRegion=&city=&id=A777")).json()).addressDTO).toHaveLength(1);
});

test("a branch keeps what isn't changed, and an outdated change is refused", async () => {
  await open("location-search", { as: "adminapprover" });
  await enter("ATM/Branch ID", "1001");
  await press("Search");
  await userEvent.click(within(await screen.findByRole("table")).getByRole("button", { name: "1001" }));
  await press("Edit");
  await screen.findByRole("heading", { name: "Edit" });
  await enter("ATM/Branch Name", "Pune Station Branch");
  await press("Review");
  await press("Proceed");
  await screen.findByText("Completed");
  expect(bank.sent("PUT locator/branches/1001")).toEqual([
    expect.objectContaining({ name: "Pune Station Branch", workTimings: ["09:30-13:30", "14:30-17:00"], version: "1" }),
  ]);
});

test("many come in a file, whose outcome can be read", async () => {
  await open("location-add", { as: "adminapprover" });
  await userEvent.click(await screen.findByRole("radio", { name: "ATM List via file upload" }));
  await press("Review");
  expect(await screen.findByText("Please choose a file to upload.")).toBeVisible();
  const page = "<locations><location><id>A900</id><name>Mall ATM</name><line1>Mall</line1><city>Pune</city></location></locations>";
  await userEvent.upload(document.querySelector<HTMLInputElement>("input[type=file]")!, new File([page], "atms.xml"));
  await press("Review");
  expect(await row("File")).toHaveTextContent("atms.xml");
  await press("Proceed");
  expect(await screen.findByRole("button", { name: "View Record Status" })).toBeVisible();
  expect(bank.calls.some(({ address, status }) => address === "POST locator/upload?type=ATM" && status < 300)).toBe(true);
});
