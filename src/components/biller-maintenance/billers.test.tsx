/*
 * Tests billers and their categories, mostly by working the real screens as a maker or an approver
 * and then looking at the texts shown and the calls that the sandbox bank received. Three tests
 * check the conversion between stored biller, form and request directly, without a screen. In
 * these tests a maker's changes wait for approval, while an approver's own changes take effect at
 * once. Some tests read or change the sandbox's data themselves.
 */
import { billers, categories } from "@sandbox/bills/data/billers";
import { contents } from "@sandbox/data/contents";
import { transactions } from "@sandbox/server/approval";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { bank } from "@/test/bank";
import { agree, beside, choose, enter, menu, open, openNewestRequest, press, rowOf, sentBack, tick } from "@/test/open";
import { formOf, sentOf } from "./model";

/**
 * Each "x" is one byte, so size is the file's length in bytes.
 */
const picture = (name: string, size = 10) => new File(["x".repeat(size)], name, { type: "image/png" });

// Covers the whole way of a new biller: the checks of the form, the order of the calls, the
// request, and the review as another user sees it.
test("a new biller is sent after its pictures, and the approver sees all its details", async () => {
  await open("biller-create", { as: "adminmaker" });
  await enter("Biller Name", "Valley Gas");
  await choose("Biller Type", "Presentment and Payment");
  // The field for the sample bill doesn't exist until a type with presentment is chosen, so the
  // type comes first and the field is waited for.
  await userEvent.upload(await screen.findByLabelText("Sample Bill Image"), picture("bill.png"));
  // One byte over 100,000, which is enough to be refused with the message about 100 KB. The two
  // uploads expected below are the sample bill and logo.png, so this file must not be sent.
  await userEvent.upload(screen.getByLabelText("Biller Logo"), picture("big.png", 100_001));
  expect(await screen.findByText(/100 KB/)).toBeVisible();
  await userEvent.upload(screen.getByLabelText("Biller Logo"), picture("logo.png"));
  await choose("Biller Category", "Water");
  await enter("Address Line 1", "1 Mill Road");
  await enter("City", "Pune");
  await enter("Biller Location", "Pune");
  await press("Add Row");
  // The # isn't among the characters that a label may have, so Done shows the message. "Customer
  // since" passes, with 14 characters out of the 20 allowed.
  await enter("Biller Label", "Customer#");
  // A date has no field for a maximum length, which is why null is expected for it in the request.
  await choose("Data Type", "Date");
  await press("Done");
  expect(await screen.findByText(/^Biller Label can comprise/)).toBeVisible();
  await enter("Biller Label", "Customer since");
  await press("Done");
  await tick("Late Payment");
  await tick("Credit Card");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Pending for Approval")).toBeVisible();
  // Other calls, such as readings of lists, are left out, so that just the order of the uploads
  // and the biller is compared.
  const sent = bank.calls.filter(({ address }) => /^POST (contents|billers)/.test(address)).map(({ address }) => address);
  expect(sent).toEqual(["POST contents", "POST contents", "POST billers"]);
  expect(bank.sent("POST billers")).toEqual([
    expect.objectContaining({
      type: "PRESENTMENT_PAYMENT",
      specifications: [{ label: "Customer since", datatype: "DATE", required: true, priority: 1, maxLength: null }],
      paymentOptions: expect.objectContaining({ latePayment: true, partPayment: false }),
      paymentMethodsList: [{ paymentType: "CREDITCARD" }],
    }),
  ]);
  // The request doesn't hold texts such as "Credit Card", so finding them shows that the review
  // turned the codes into words.
  await openNewestRequest("adminapprover");
  expect(await screen.findByText("Customer since")).toBeVisible();
  expect(screen.getByText("Presentment and Payment")).toBeVisible();
  expect(screen.getByText("Credit Card")).toBeVisible();

  // Requests that are made while a biller that was sent back is being edited don't replace its request.
  await sentBack("adminmaker", "adminapprover");
  await press("Manage Category");
  await press("Move Water up");
  await press("Update Priority");
  expect(await screen.findByText(/Pending Approval/)).toBeVisible();
  // Moving Water up changes two positions and so makes two requests. Neither may name a request
  // that it replaces, although a returned biller was open at the time.
  expect(transactions.slice(0, 2).map(({ replaces }) => replaces)).toEqual([undefined, undefined]);
});

// Works on the conversions alone: a stored biller goes through formOf and straight back through
// sentOf.
test("a changed biller keeps its labels' details, but its business unit and values that the bank didn't return aren't sent", () => {
  const specification = { id: "1", sequenceId: 7, label: "Born on", datatype: "DATE" as const, required: true, maxLength: 10, priority: 4 };
  const sent = sentOf(formOf({ billerId: "303", determinantValue: "QUMA_BU", specifications: [specification] }));
  // The label's own ID, sequence and length survive, but the priority is worked out anew from its
  // position: it is first in the list, so 4 becomes 1.
  expect(sent.specifications).toEqual([{ ...specification, priority: 1 }]);
  expect(sent).not.toHaveProperty("determinantValue");
  // Values that were missing must come out as undefined, not as null or an empty text, so that
  // they drop out of the JSON.
  expect([sent.accountNumber, sent.validationUrl]).toEqual([undefined, undefined]);
});

test("the validation URL is only sent for a biller with online validation", () => {
  const biller = formOf({ billerId: "303", validationType: "ONLINE", validationUrl: "https://water.example/ask" });
  expect(sentOf(biller).validationUrl).toBe("https://water.example/ask");
  // The URL is still in the form here; the validation type alone keeps it out of the request.
  expect(sentOf({ ...biller, validationType: "AUTO" }).validationUrl).toBeUndefined();
});

// The area's ID belongs to the name that it was read with. With "Pune" unchanged, 22 is sent back;
// with "Nagpur" it would point to the wrong area, so the new name goes without an ID.
test("a changed biller keeps the ID of its place, unless the place has changed", () => {
  const place = { categoryId: "12", areaName: "Pune", operationalAreaId: "22" };
  const biller = formOf({ billerId: "302", areaCategoryDetails: [place] });
  expect(sentOf(biller).areaCategoryDetails).toEqual([place]);
  expect(sentOf({ ...biller, areaName: "Nagpur" }).areaCategoryDetails).toEqual([{ categoryId: "12", areaName: "Nagpur" }]);
});

test("a payment option can be removed from a biller, which keeps its other details", async () => {
  // Gives biller 303 a second place in the sandbox's data, differing from the first in its area,
  // to show that a save keeps both places and not just the one that the form edits.
  const places = billers.find(({ id }) => id === "303")!.areaCategoryDetails;
  places.push({ ...places[0]!, operationalAreaId: "21" });
  await open("biller-search", { as: "adminapprover" });
  // No criterion is filled in yet, so the search is refused with a message.
  await press("Search");
  expect(await screen.findByText(/at least one of the following values/)).toBeVisible();
  // Borrows the logo of biller 301, so that the form has a stored picture to show.
  billers.find(({ id }) => id === "303")!.logo = billers.find(({ id }) => id === "301")!.logo;
  // The name is found by a part of it and in lower case.
  await enter("Biller Name", "river");
  await press("Search");
  await press("River Valley Water Board");
  await press("Edit");
  expect(await screen.findByRole("img", { name: "Biller Logo" }), "the form shows the stored logo").toBeVisible();
  // The option is set already, so this click clears it, and latePayment is expected as false while
  // excessPayment stays true.
  await tick("Late Payment");
  await press("Save");
  await press("Confirm");
  expect(await screen.findByText("Completed")).toBeVisible();
  expect(screen.getByText("Biller details updated successfully.")).toBeVisible();
  expect(await beside("Host Reference Number")).toContain("303");
  const [sent] = bank.sent("PUT billers/303") as [Record<string, unknown>];
  expect(sent).toMatchObject({
    paymentOptions: { latePayment: false, excessPayment: true },
    areaCategoryDetails: [{ areaName: "Pune" }, { areaName: "Western Maharashtra" }],
  });
  // A change leaves out the type, and the review has to get it from elsewhere.
  expect(sent).not.toHaveProperty("type");
});

test("categories can be added, moved and renamed, but not deleted while they have billers", async () => {
  await open("manage-category", { as: "adminapprover" });
  // A function, because the list is read afresh from the page at each call and its order changes
  // during the test.
  const names = () =>
    within(screen.getByRole("list", { name: "Billers Categories" }))
      .getAllByRole("listitem")
      .map((row) => row.querySelector("strong")?.textContent);
  await press("Add Category");
  await enter("Category Name", "Gas");
  // Saving without an icon must be refused before the category can be added.
  await press("Save");
  expect(await screen.findByText("Please choose a file to upload")).toBeVisible();
  await userEvent.upload(screen.getByLabelText("Category Icon"), picture("gas.png"));
  await press("Save");
  expect(await screen.findByText("Category saved successfully.")).toBeVisible();
  await press("Ok");
  // The new category starts at the end, so one step up puts Gas before "Schools and Colleges", in
  // fifth place.
  await press("Move Gas up");
  await press("Update Priority");
  expect(await screen.findByText("Priority updated successfully.")).toBeVisible();
  await press("Ok");
  expect(names()).toEqual(["Electricity", "Mobile", "Water", "Insurance", "Gas", "Schools and Colleges"]);
  // This move isn't saved on purpose. Renaming Gas afterwards must not throw it away, so Water is
  // still expected in second place, ahead of Mobile.
  await press("Move Water up");
  await press("Edit Gas");
  await enter("Category Name", "Gas and Coal");
  await press("Save");
  await press("Ok");
  expect(await screen.findByText("Gas and Coal")).toBeVisible();
  expect(names().slice(0, 3), "the order that isn't saved yet").toEqual(["Electricity", "Water", "Mobile"]);
  await press("Edit Electricity");
  await enter("Category Name", "Power");
  await press("Save");
  await press("Ok");
  // The first button belongs to the first row, which was renamed to Power just before and still
  // has billers.
  await userEvent.click(screen.getAllByRole("button", { name: "Delete Category" })[0]!);
  await agree("Delete Category");
  expect(await screen.findByText(/Please remap all the billers/)).toBeVisible();
  await waitFor(() => expect(bank.calls.some(({ address }) => address.startsWith("DELETE"))).toBe(false));
  // Removes the first page, so that queries after the second open can't find its elements.
  cleanup();
  await open("biller-search", { as: "adminmaker" });
  await enter("Biller Name", "Hilltop");
  await press("Search");
  // The biller was never edited itself, so the new name shows that billers follow their category
  // when it's renamed.
  expect(await rowOf(/Hilltop Electricity/), "under the new name").toHaveTextContent("Power");
});

test("if the bank refuses one of several categories, the confirmation names it", async () => {
  await open("biller-category-add", { as: "adminapprover" });
  // "Coal" is new, but "electricity" clashes with the existing Electricity, although the case
  // differs. One is accepted and one refused, hence "Partly Accepted" and the two counts of 1.
  for (const name of ["Coal", "electricity"]) {
    await press("Add");
    await enter("Category Name", name);
    await userEvent.upload(screen.getByLabelText("Category Icon"), picture(`${name}.png`));
    await press("Done");
  }
  await press("Review");
  await press("Confirm");
  expect(await screen.findByText("Category has been added successfully.")).toBeVisible();
  expect(screen.getByText("electricity: A category with this name already exists.")).toBeVisible();
  expect(screen.getByText("Partly Accepted")).toBeVisible();
  expect(screen.getByText("Completed: 1, Rejected by Host: 1")).toBeVisible();
});

test("categories can be decided on even if their icons can't be read, and the maker gets them back with the icons", async () => {
  await open("biller-category-add", { as: "adminmaker" });
  await press("Add");
  await enter("Category Name", "Coal");
  await userEvent.upload(screen.getByLabelText("Category Icon"), picture("coal.png"));
  await press("Done");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Pending for Approval");
  // The icon uploaded last is the newest content, so this makes the reading of just that icon
  // fail.
  bank.fail(`GET contents/${contents.at(-1)!.contentId.value}`);
  await openNewestRequest("adminapprover");
  // The failure may cost the approver the picture, but not the decision: the offer to try again
  // and the buttons to decide are there together.
  expect(await screen.findByRole("button", { name: "Try again" })).toBeVisible();
  expect(screen.getByRole("button", { name: "Approve" })).toBeVisible();
  await press("Request Modification");
  await screen.findByText("Sent Back for Modification.");
  await openNewestRequest("adminmaker");
  await press("Edit");
  await screen.findByText("Coal");
  await press("Edit");
  expect(screen.getByText("coal.png")).toBeVisible();
});

// One step up swaps two neighbours, so there are two requests to approve: Water from 3 to 2 and
// Mobile from 2 to 3.
test("in a new order of categories, the position of each one is approved separately", async () => {
  await open("manage-category", { as: "adminmaker" });
  await press("Move Water up");
  await press("Update Priority");
  expect(await screen.findByText(/Pending Approval/)).toBeVisible();
  for (const [before, name, from, to] of [
    [3, "Water", "3", "2"],
    [2, "Mobile", "2", "3"],
  ] as const) {
    await openNewestRequest("adminapprover", before);
    expect(await beside("Category Name")).toContain(name);
    // The old position is marked as deleted and the new one as inserted, and the elements come in
    // page order, so the old number is first.
    expect([...document.querySelectorAll("del, ins")].map(({ textContent }) => textContent)).toEqual([from, to]);
    await press("Approve");
    expect(await screen.findByText("Approved Successfully.")).toBeVisible();
  }
  // Checks the stored data after both approvals. toSorted makes a sorted copy, so the sandbox's
  // own list keeps its order.
  expect(
    categories
      .toSorted((a, b) => a.priority - b.priority)
      .map(({ name }) => name)
      .slice(0, 3),
  ).toEqual(["Electricity", "Water", "Mobile"]);
});

// The biller has to be one that isn't in Water yet, since the dialog doesn't offer those that are.
// An approver does it, so the success message comes at once.
test("a biller can be moved to another category", async () => {
  await open("biller-category-landing", { as: "adminapprover" });
  await menu("Water", "+ Map Biller");
  await choose("Biller Name", "Harbour Telecom");
  await press("Map Biller");
  expect(await screen.findByText("Biller has been successfully mapped")).toBeVisible();
});
