/*
 * Runs the brand pages against the sandbox bank, from designing and updating to applying,
 * choosing, mapping and deleting. The tests act through labels and buttons, then check what the
 * page shows, what `bank.sent` recorded or which main colour the document has. Some change the
 * sandbox's `brands` directly to play another user or the bank. Calls of `cleanup` take away one
 * page before the next is opened, so that queries don't find elements of the earlier one.
 */
import { brands } from "@sandbox/settings/data/brands";
import { cleanup, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test, vi } from "vitest";
import { currentBrand } from "@/framework/brand";
import { bank, send, signIn, tell } from "@/test/bank";
import { agree, choose, enter, menu, open, openNewestRequest, openTab, pick, press, type } from "@/test/open";
import { fetchBrands } from "./preview-brand-list/model";

/** Chooses a colour in its window, and closes that with one of its buttons. Returns the code that was there before. */
async function paint(name: string, code: string, end: "Save" | "Cancel") {
  // The button is named by its label and its value, as in "Main Color #ffd27a", so only the start
  // is matched.
  await press(new RegExp(`^${name} `));
  const dialog = within(await screen.findByRole("dialog"));
  // Read before the new code is entered, so this is the colour that the window opened with.
  const before = dialog.getByLabelText<HTMLInputElement>("Color Code").value;
  await enter("Color Code", code);
  await userEvent.click(dialog.getByRole("button", { name: end }));
  return before;
}

/**
 * Looked up on each call, because every opened page has its own container. It throws if no sample
 * page is shown.
 */
const sample = () => document.querySelector<HTMLElement>(".preview-theme-container")!.style;
const main = "--base-color-primary";
const images = new File(["PK"], "images.zip", { type: "application/zip" });

/** Returns the main colour of the app for a user. */
async function lookOf(user: string) {
  cleanup();
  await open("", { as: user });
  // The brand's colours must have arrived before they're read. Without a brand the property is
  // unset, which gives "".
  await currentBrand;
  return document.documentElement.style.getPropertyValue(main);
}

test("a brand is designed next to a sample page, and the approver sees what it will look like", async () => {
  await open("create-theme", { as: "adminmaker" });
  await press("Review");
  await screen.findByText("No file selected for upload");
  // Resetting mounts the fields anew, which takes away the error about the missing file.
  await press("Reset");
  expect(screen.queryByText("No file selected for upload")).toBeNull();
  await enter("Brand Name", "Sunrise");
  await enter("Brand Description", "Warm");
  await userEvent.upload(screen.getByLabelText("Images"), images);
  await press("Base Colors");
  await paint("Main Color", "#ffd27a", "Save");
  // The style holds the colour in rgb form: ff is 255, d2 is 210 and 7a is 122.
  expect(sample().getPropertyValue(main)).toBe("rgb(255, 210, 122)");
  await press("Review");
  // This colour fails the check for readable pairs, so the review page doesn't open and the form
  // can still be edited.
  await screen.findByText(/"Base Colors: Main Color" can't be read/);
  await paint("Main Color", "#000000", "Cancel");
  // The code returned is that of the first save, which proves that the cancelled black wasn't
  // applied.
  expect(await paint("Main Color", "#b03a0a", "Save")).toBe("#ffd27a");
  await paint("Warning", "#995500", "Save");
  await press("Clear Warning");
  await press("Header");
  await type("Icon Size", "0");
  await choose("Type", "Transparent");
  // Zero is a real size and mustn't be treated like an empty value, neither here nor in what is
  // sent below.
  expect(sample().getPropertyValue("--header-icon-size")).toBe("0rem");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Maintenance submitted for approval.");
  const [sent] = bank.sent("POST brands") as Record<string, string>[];
  expect(sent).toMatchObject({ brandName: "Sunrise", brandDescription: "Warm", availableForSelection: "false" });
  // The match is exact: the cleared warning colour and the empty font settings aren't sent.
  expect(JSON.parse(sent!.styleAsset!)).toEqual({
    [main]: "rgb(176, 58, 10)",
    "--header-icon-size": 0,
    "--header-background": "transparent",
  });
  await openNewestRequest("adminapprover");
  await screen.findByText("images.zip");
  expect(sample().getPropertyValue(main)).toBe("rgb(176, 58, 10)");
});

test("the numbers of a shadow can be replaced by typing", async () => {
  await open("create-theme", { as: "adminmaker" });
  await press("Modal Window");
  const retype = async (label: string, text: string) => {
    await userEvent.clear(await screen.findByLabelText(label));
    await type(label, text);
  };
  // Each field gets two values in turn, so the second replaces one that was typed. Typing "-3" and
  // "0.3" passes through "-" and "0.", which aren't complete numbers yet.
  for (const length of ["2", "-3"]) await retype("Horizontal Length", length);
  for (const opacity of ["0.5", "0.3"]) await retype("Opacity", opacity);
  expect(screen.getByLabelText("Opacity")).toHaveValue("0.3");
  await userEvent.clear(screen.getByLabelText("Opacity"));
  // An emptied opacity goes back to 1 only after the focus has left the field.
  await userEvent.tab();
  await waitFor(() => expect(screen.getByLabelText("Opacity")).toHaveValue("1"));
  expect(screen.getByLabelText("Horizontal Length")).toHaveValue("-3 rem");
});

test("a changed brand keeps its images after a question, unless it gets new ones", async () => {
  await open("theme-list", { as: "adminapprover" });
  await press("1");
  await press("Update");
  await enter("Brand Name", "Harbour Blue");
  await press("Update");
  // No file was chosen, so the form asks whether to go on without one.
  await press("Yes");
  await press("Confirm");
  await screen.findByText("Update Brand Confirmation");
  expect(brands[0]).toMatchObject({ brandName: "Harbour Blue", images: { name: "images.zip" } });
  // Without this property in the request, the bank keeps the images it has, as the line above
  // shows.
  expect(bank.sent("PUT brands/1")[0]).not.toHaveProperty("imageAsset");
  cleanup();
  await open("theme-list", { as: "adminapprover" });
  await press("1");
  await press("Update");
  await userEvent.upload(await screen.findByLabelText("Images"), new File(["PK, and more"], "new.zip"));
  // With a new file there's no question, so "Yes" isn't pressed here.
  await press("Update");
  await press("Confirm");
  await screen.findByText("Update Brand Confirmation");
  expect(brands[0]!.images.name).toBe("new.zip");
});

test("another user's change to a brand isn't overwritten", async () => {
  await open("theme-list", { as: "adminapprover" });
  await press("1");
  await press("Update");
  await enter("Brand Name", "Harbour Blue");
  // Changes the bank's record after the form was opened, so the form's baseline is out of date
  // when it's sent.
  brands[0]!.brandDescription = "As a colleague has it";
  await press("Update");
  await press("Yes");
  expect(await screen.findByText(/You're now seeing the latest version/)).toBeVisible();
  expect(bank.sent("PUT brands/1")).toEqual([]);
});

test("the whole application has the look of a brand until that is deleted", async () => {
  await open("theme-list", { as: "adminapprover" });
  await menu("1", "Apply");
  await screen.findByText("Brand 1 Deployed");
  // A customer who hasn't chosen anything gets the brand that was applied for everyone.
  expect(await lookOf("saver")).toBe("rgb(24, 73, 143)");
  cleanup();
  await open("theme-list", { as: "adminapprover" });
  await press("1");
  await press("Delete");
  await screen.findByText(/revert the application to factory theme/);
  await agree("Delete");
  await screen.findByText("Delete Brand Confirmation");
  expect(await lookOf("saver")).toBe("");
});

test("customers can choose a brand among those that the bank offers", async () => {
  // Replaces the navigation, so the test can go on after it and count how often the page would
  // have been left.
  const left = vi.spyOn(location, "assign").mockImplementation(() => {});
  await open("preview-brand-list");
  const apply = await screen.findByRole("button", { name: "Apply" });
  // There's nothing to apply until a brand is picked.
  expect(apply).toBeDisabled();
  await pick(/Evening/);
  await userEvent.click(apply);
  await waitFor(() => expect(left).toHaveBeenCalledWith("/home.html?homeModule=security&sideMenuOption=themes&homeComponent=side-menu"));
  expect(bank.sent("POST brands/user/mapping")).toEqual([{ brandId: "2" }]);
  cleanup();
  await open("preview-brand-list");
  expect(await screen.findByRole("radio", { name: /Evening.*Current Theme/ })).toBeChecked();
  expect(screen.getByRole("button", { name: "Apply" })).toBeDisabled();
  cleanup();
  // The customer still has Evening, so switching to the default theme must be possible even with
  // no brand on offer.
  for (const brand of brands) brand.availableForSelection = false;
  await open("preview-brand-list");
  await screen.findByText("No themes are available right now.");
  await press("Switch to Default Theme");
  // One call came from applying Evening, the other from switching back.
  await waitFor(() => expect(left).toHaveBeenCalledTimes(2));

  // Customers who haven't chosen a brand have the one that the bank has assigned to them.
  cleanup();
  await send("adminapprover", "POST brands/mapping", { brandId: "1", mappedType: "USER", mappedValue: "retail" });
  await open("preview-brand-list");
  await press("Switch to Default Theme");
  expect(await screen.findByText("You're already using the default theme.")).toBeVisible();
  // The count stays at two: the customer has no choice of their own to undo, so the page isn't
  // left.
  expect(left).toHaveBeenCalledTimes(2);
});

test("each brand has its own look, even if the bank returns them in another order", async () => {
  signIn("retail");
  // Fetched before `tell` reverses the answers, to have the right order for comparison.
  const inOrder = await fetchBrands();
  tell<{ batchDetailResponseDTOList: object[] }>("POST batch", ({ batchDetailResponseDTOList }) => ({
    batchDetailResponseDTOList: batchDetailResponseDTOList.toReversed(),
  }));
  // With a single brand, reversing would change nothing and the test would prove nothing.
  expect(inOrder.length).toBeGreaterThan(1);
  expect(await fetchBrands()).toEqual(inOrder);
});

test("a brand can be mapped only to an existing user, who gets the standard look back after the mapping is deleted", async () => {
  await open("create-mapping", { as: "adminapprover" });
  await enter("Mapping Value", "nobody");
  await choose("Brand", "Evening - 2");
  await press("Review");
  await screen.findByText("Invalid User");
  await enter("Mapping Value", "saver");
  await press("Review");
  await press("Confirm");
  await screen.findByText("Create Brand Mapping Confirmation");
  // There's exactly one request, so the attempt for "nobody" ended before a mapping was sent.
  expect(bank.sent("POST brands/mapping")).toEqual([{ brandId: "2", mappedType: "USER", mappedValue: "saver" }]);
  expect(await lookOf("saver")).toBe("rgb(126, 200, 182)");
  cleanup();
  await open("create-mapping", { as: "adminapprover" });
  await enter("Mapping Value", "saver");
  await choose("Brand", "Harbour - 1");
  await press("Review");
  await screen.findByText("Harbour");
  // The review names the brand that the user has now next to the one that is to replace it.
  expect(screen.getByText("Evening")).toBeVisible();
  cleanup();
  await open("theme-list", { as: "adminapprover" });
  await openTab("Mapping");
  await press("Delete Mapping");
  await agree("Delete Mapping");
  await screen.findByText("Mapping Deleted Successfully");
  expect(await lookOf("saver")).toBe("");
});
