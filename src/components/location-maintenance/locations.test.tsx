/*
 * Runs the location screens from end to end against a simulated bank, and checks both what users
 * see and what the bank received or stored. The helper add enters the fields that ATMs and
 * branches share and then submits, so whatever else a test needs has to be entered before it. The
 * outcome depends on the user: here requests by adminapprover are carried out at once, while those
 * by adminmaker wait for approval.
 */
import { places } from "@sandbox/places/data/places";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { bank, tell } from "@/test/bank";
import { beside, choose, enter, open, openNewestRequest, pick, press, tick } from "@/test/open";

/** Fills in the details of an ATM or a branch, and sends them. */
async function add(id: string, name: string) {
  await enter("ATM/Branch ID", id);
  await enter("ATM/Branch Name", name);
  await enter("Address Line 1", "14 Lake View Road");
  await enter("City", "Pune");
  await choose("Country", "India");
  await enter("Latitude", "18.5");
  await enter("Longitude", "73.8");
  // Add only leads to the review; Confirm there sends the request.
  await press("Add");
  await press("Confirm");
}

test("a new ATM can be found after its approval, and a request to delete it is shown as pending", async () => {
  await open("location-search", { as: "adminmaker" });
  await press("Create");
  await screen.findByRole("heading", { name: "Add ATM/Branch Details" });
  await tick("Cash Withdrawal");
  await add("A777", "Lake View ATM");
  await screen.findByText("Pending for Approval");

  await openNewestRequest("adminapprover");
  // The label proves that the review knows the type, since a branch has its own label for the
  // name.
  expect(await beside("ATM Name")).toContain("Lake View ATM");
  expect(await beside("Services Offered")).toContain("Cash Withdrawal");
  await press("Approve");
  await screen.findByText(/Approved/);
  // Asks the bank directly, with the ID as the only criterion, to show that the approval has
  // stored the ATM exactly once.
  expect((await (await bank.browser()("/pern/v1/locator/atms?countryRegion=&city=&id=A777")).json()).addressDTO).toHaveLength(1);

  // Used twice: first to request the deletion, then to see the notice about it. The deletion isn't
  // approved in between, so the ATM can still be opened.
  const look = () => open("location-read", { as: "adminmaker", params: { id: "A777", type: "ATM" } });
  await look();
  await press("Delete");
  await press("Yes");
  await screen.findByText("Pending for Approval");
  await look();
  expect(await screen.findByText(/A request for this already awaits approval.*Manoj Kulkarni/)).toBeVisible();
});

test("a changed branch keeps its other details, and customers see the new ones", async () => {
  // Zero is a real longitude and would be lost if the form took it for an empty value. It is
  // stored as text here, while the update below has to contain the number 0.
  places.find(({ id }) => id === "1001")!.geoCoordinate.longitude = "0";
  await open("location-search", { as: "adminapprover" });
  await tick("Branch");
  // Entered only to give Clear something to remove; the ticked type has to survive it.
  await enter("ATM/Branch ID", "1");
  await press("Clear");
  expect(screen.getByRole("checkbox", { name: "Branch" })).toBeChecked();
  expect(screen.getByRole("textbox", { name: "ATM/Branch ID" })).toHaveValue("");
  await enter("ATM/Branch ID", "1001");
  await press("Search");
  expect(await screen.findByText(/^12 Station Road/)).toHaveTextContent("12 Station Road, Pune, India");
  await userEvent.click(within(await screen.findByRole("table")).getByRole("button", { name: "1001" }));
  await press("Edit");
  await screen.findByRole("heading", { name: "Edit" });
  await enter("ATM/Branch Name", "Pune Station Branch");
  await press("Save");
  await press("Confirm");
  await screen.findByText("Completed");
  // Only the name was edited. The bank code and the version come from the fetched location, while
  // the hours have gone through the form: 09:30-13:30 is split into two fields at the hyphen and
  // joined again for sending.
  expect(bank.sent("PUT locator/branches/1001")).toEqual([
    expect.objectContaining({
      name: "Pune Station Branch",
      bankCode: "BRIM0001001",
      geoCoordinate: expect.objectContaining({ longitude: 0 }),
      workTimings: ["09:30-13:30", "14:30-17:00"],
      workDays: Array(2).fill("Monday, Tuesday, Wednesday, Thursday, Friday"),
      version: "1",
    }),
  ]);
  // Removes the staff's screen, so that what is found next can only come from the customers' page.
  cleanup();
  await open("branch-details", { as: "" });
  await press("Find Branch");
  const branch = (await screen.findByRole("heading", { name: "Pune Station Branch" })).closest("section")!;
  await userEvent.click(within(branch).getByRole("button", { name: "Hours" }));
  // Both timings include Friday, so they are shown together. Saturday is in neither, which makes
  // it closed.
  expect((await within(branch).findByText("Friday")).nextElementSibling).toHaveTextContent("09:30-13:30, 14:30-17:00");
  expect(within(branch).getByText("Saturday").nextElementSibling).toHaveTextContent("Closed");
});

test("customers can choose a branch that staff have added until it is deleted, and a branch with accounts can't be deleted", async () => {
  // Reads the names from the list of branches for customers, not from the staff's search.
  const branches = async () =>
    (await (await bank.browser()("/pern/v1/locations/branches")).json()).addressDTO.map(
      ({ branchName }: { branchName: string }) => branchName,
    );
  // Stops after confirming, because the outcome differs: 1777 is deleted, while 1001 is refused
  // for its accounts. The cleanup comes first, or a message left from the step before could be
  // mistaken for the new outcome.
  const remove = async (id: string) => {
    cleanup();
    await open("location-read", { as: "adminapprover", params: { id, type: "BRANCH" } });
    await press("Delete");
    await press("Yes");
  };
  await open("location-add", { as: "adminapprover" });
  await pick("Branch");
  await add("1777", "Lake View");
  await screen.findByText("Completed");
  expect(await branches()).toContain("Lake View");
  await remove("1777");
  await screen.findByText("Completed");
  expect(await branches()).not.toContain("Lake View");
  await remove("1001");
  await screen.findByText("This branch has customer accounts.");
});

test("services ticked for an ATM aren't kept if the type is changed to branch", async () => {
  await open("location-add", { as: "adminmaker" });
  await enter("ATM/Branch Name", "Hill View");
  await press("Clear");
  expect(screen.getByRole("textbox", { name: "ATM/Branch Name" })).toHaveValue("");
  // Ticked for the ATM; picking Branch has to discard it.
  await tick("Cash Withdrawal");
  await pick("Branch");
  await tick("Lockers");
  // With the main phone left empty, locationOf sends this number as the only one.
  await enter("Alternate Phone Number", "0201234567");
  await add("B777", "Lake View");
  await screen.findByText("Pending for Approval");
  // Arrays have to agree in length even in a partial match, so a leftover Cash Withdrawal would
  // fail here.
  expect(bank.sent("POST locator/branches")).toMatchObject([
    { supportedServices: [{ id: "LOCKERS", name: "Lockers" }], branchPhone: [{ number: "0201234567" }] },
  ]);
});

test("an ATM can be added while the list of services isn't available", async () => {
  for (const _ of ["form", "review"]) bank.fail("GET locator/services", 503);
  await open("location-add", { as: "adminmaker" });
  // Waiting for the failure proves that the form is filled in without the list. Services aren't
  // required, so the ATM can be sent with none.
  expect(await screen.findByRole("button", { name: "Try again" })).toBeVisible();
  await add("A778", "Hill View ATM");
  await screen.findByText("Pending for Approval");
});

test("many ATMs are added from a file, and a report names the invalid ones", async () => {
  await open("location-add", { as: "adminapprover" });
  await pick("ATM List via file upload");
  await press("Add");
  expect(await screen.findByText("Please choose a file to upload.")).toBeVisible();
  // The keys count entries from 0. Each wrong element is placed before the valid one of the same
  // name, and the report shows that the first counts: one entry lacks an ID, one has no usable
  // latitude and one repeats M1.
  const wrong: Record<number, string> = { 17: "<id></id>", 900: "<latitude>north</latitude>", 1999: "<id>M1</id>" };
  const entry = (_: unknown, at: number) =>
    `<location>${wrong[at] ?? ""}<id>M${at}</id><name>Mall ${at}</name><line1>Mall</line1><city>Pune</city><latitude>18.5</latitude><longitude>73.8</longitude></location>`;
  // The opening tag takes up the first line, so an entry's line is its position plus 2: entries
  // 17, 900 and 1999 are reported at 19, 902 and 2001.
  const page = `<locations>\n${Array.from({ length: 2000 }, entry).join("\n")}\n</locations>`;
  await userEvent.upload(document.querySelector<HTMLInputElement>("input[type=file]")!, new File([page], "atms.xml"));
  await press("Add");
  expect(await beside("File")).toContain("atms.xml");
  await press("Confirm");
  // 2000 entries less the three wrong ones.
  expect(await screen.findByText("1997 added, 3 refused.")).toBeVisible();
  // Has to be in place before the button is pressed, since the report is read from the blob passed
  // to this call.
  const written = vi.spyOn(URL, "createObjectURL");
  await press("View Record Status");
  expect(places.filter(({ name }) => name.startsWith("Mall "))).toHaveLength(1997);
  await waitFor(() => expect(written).toHaveBeenCalled());
  // Keeps only the refused entries; quotes and line ends are removed next, so that the comparison
  // doesn't depend on them.
  const rejected = (await (written.mock.calls[0]![0] as Blob).text()).split("\n").filter((line) => line.includes("Rejected"));
  expect(rejected.map((line) => line.replaceAll('"', "").trim())).toEqual([
    "19,,Rejected,id is missing",
    "902,M900,Rejected,The position is not on the map",
    "2001,M1,Rejected,A location with this ID already exists",
  ]);
});

test("a file isn't called completed if the bank doesn't say in time how many of its ATMs it has refused", async () => {
  // An empty answer about the transaction says nothing of refused entries, so the page can't know
  // the outcome.
  tell("GET transactions/", () => ({}));
  await open("location-add", { as: "adminapprover" });
  await pick("ATM List via file upload");
  await userEvent.upload(document.querySelector<HTMLInputElement>("input[type=file]")!, new File(["<location></location>"], "atms.xml"));
  await press("Add");
  await press("Confirm");
  // Compares the whole text, so a status of Completed would fail.
  expect(await beside("Status")).toBe("Under Progress");
  expect(screen.getByRole("button", { name: "View Record Status" })).toBeVisible();
});

test("after an uploaded file was approved, its maker can see the outcome", async () => {
  await open("location-add", { as: "adminmaker" });
  await pick("ATM List via file upload");
  const entry = (id: string) =>
    `<location><id>${id}</id><name>Mall</name><line1>Mall</line1><city>Pune</city><latitude>north</latitude></location>`;
  // Both entries have a latitude that isn't a number, so both are refused, which gives the 2 in
  // the status below.
  const page = entry("M7") + entry("M8");
  await userEvent.upload(document.querySelector<HTMLInputElement>("input[type=file]")!, new File([page], "atms.xml"));
  await press("Add");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  await openNewestRequest("adminapprover");
  // Waits for the review to appear. Without this, the next check would also pass on a page that is
  // still loading.
  await screen.findByText("atms.xml");
  // The report is created when the upload is carried out, so there is nothing to view before the
  // approval.
  expect(screen.queryByRole("button", { name: "View Record Status" })).toBeNull();
  await press("Approve");
  expect(await beside("Status")).toBe("Failed At Host: 2");
  expect(await beside("Reason")).toBe("The position is not on the map");
  expect(screen.getByRole("button", { name: "View Record Status" })).toBeVisible();

  // The maker opens the request after its approval and can now download the report with the
  // reasons.
  await openNewestRequest("adminmaker");
  const written = vi.spyOn(URL, "createObjectURL");
  await press("View Record Status");
  await waitFor(() => expect(written).toHaveBeenCalled());
  expect(await (written.mock.calls[0]![0] as Blob).text()).toContain("The position is not on the map");
});
