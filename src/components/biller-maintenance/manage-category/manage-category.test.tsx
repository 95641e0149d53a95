/*
 * Checks that changes based on an outdated list are refused and can then be made again. Each test
 * opens the screen, then alters the sandbox's categories directly, as another user would. The
 * second looks up Mobile by name, so it needs the first one's renaming undone.
 */
import { categories } from "@sandbox/bills/data/billers";
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { enter, open, press } from "@/test/open";

test("if another user has renamed a category in the meantime, the new name is shown and can be changed", async () => {
  await open("manage-category", { as: "adminapprover" });
  await press("Edit Mobile");
  const mobile = categories.find(({ name }) => name === "Mobile")!;
  // Changed only after the form is open, so that the screen still holds the old name.
  mobile.name = "Phone";
  await enter("Category Name", "Mobile and Landline");
  await press("Save");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  await press("Edit Phone");
  await enter("Category Name", "Mobile and Landline");
  await press("Save");
  await waitFor(() => expect(mobile.name).toBe("Mobile and Landline"));
});

test("if another user has reordered the categories in the meantime, that order is shown before it can be changed", async () => {
  await open("manage-category", { as: "adminapprover" });
  await press("Move Water up");
  const [electricity, mobile] = ["Electricity", "Mobile"].map((name) => categories.find((category) => category.name === name)!);
  // Puts Mobile before Electricity: if Mobile was 2, Electricity becomes 2 and Mobile 1.
  Object.assign(electricity!, { priority: mobile!.priority });
  mobile!.priority--;
  await press("Update Priority");
  expect(await screen.findByText("This has changed. You're now seeing the latest version.")).toBeVisible();
  expect(mobile!.priority).toBeLessThan(electricity!.priority);
  // The refused order was discarded, so there has to be another move before the button works.
  await press("Move Water up");
  await press("Update Priority");
  expect(await screen.findByText("Priority updated successfully.")).toBeVisible();
});
