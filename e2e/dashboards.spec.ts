/*
 * Checks that a home page follows the design behind it, whether staff map the design to a segment
 * or a customer arranges it personally. Both tests place widgets in a designer, save, and then log
 * in as the retail customer to read the order of the headings. The shared locators are evaluated
 * at each use, so they keep up with tiles that move.
 */
import type { Page } from "@playwright/test";
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

/**
 * Headings of level 2 are the widgets' titles, in page order, so their sequence shows the sequence
 * of the widgets.
 */
const home = (page: Page) => page.getByRole("main").getByRole("heading", { level: 2 });
const tiles = (page: Page) => page.getByRole("list", { name: "Dashboard Design" }).getByRole("listitem");
/** The caption of a placed widget, by which it can be dragged. */
const tile = (page: Page, name: string) => tiles(page).getByText(name, { exact: true });

test("staff design a dashboard and map it to a segment, whose customers find it as their home", async ({ page, code }) => {
  await start(page, "adminapprover", code);
  await find(page, "Dashboard Builder");
  await press(page, "Design Dashboard");
  await page.getByRole("textbox", { name: "Template Name", exact: true }).fill("Savers' Morning");
  await pick(page, "User Type", "Retail User");
  await pick(page, "Dashboard Type", "Segment Dashboard");
  await pick(page, "Segment", "Mass");
  await press(page, "Design");
  await press(page, "Add Savings Calculator");
  await press(page, "Add Offers");
  // "Offers" was added second and is dragged onto the first widget, so the home page must later
  // show it ahead of "Savings Calculator".
  await tile(page, "Offers").dragTo(tile(page, "Savings Calculator"));
  await press(page, "Preview");
  await press(page, "Confirm");
  await expect(page.getByRole("heading", { name: "Create Dashboard Template Confirmation" })).toBeVisible();

  await find(page, "Dashboard Builder");
  await page.getByRole("tab", { name: "Mapping" }).click();
  await press(page, "Create Mapping");
  await pick(page, "Mapping Type", "Segment");
  await pick(page, "User Type", "Retail User");
  await pick(page, "Segment", "Mass");
  await pick(page, "Dashboard Type", "Segment Dashboard");
  await pick(page, "Template", /Savers' Morning/);
  await press(page, "Review");
  await press(page, "Confirm");
  await expect(page.getByRole("heading", { name: "Dashboard Mapping Confirmation" })).toBeVisible();

  await start(page, "retail", code);
  // Given a list, toContainText wants these texts in this order but lets other headings stand
  // around them.
  await expect(home(page)).toContainText(["Offers", "Savings Calculator"]);
});

test("a customer moves two widgets to the top with the keyboard, and finds them there after the next login", async ({ page, code }) => {
  await start(page, "retail", code);
  await find(page, "Personalize Dashboard");
  for (const name of ["Offers", "Savings Calculator"]) {
    await press(page, `Add ${name}`);
    // The dashboard may already hold a widget of this name. The one just added stands at the end,
    // so the last button is its own.
    await page
      .getByRole("button", { name: `Move ${name} forward` })
      .last()
      .focus();
    // Enter moves the tile one place forward. The new tile starts last, so among 5 tiles it needs
    // 4 presses: left runs 4, 3, 2, 1 and stops at 0. The button must keep the focus while its
    // tile moves, as the key goes to whatever is focused.
    for (let left = (await tiles(page).count()) - 1; left; left--) await page.keyboard.press("Enter");
  }
  // "Offers" reached the top first and was then pushed to second place by "Savings Calculator".
  await expect(tiles(page).first()).toContainText("Savings Calculator");
  await press(page, "Preview");
  await press(page, "Proceed");
  await expect(page.getByText("Dashboard has been personalized successfully!")).toBeVisible();
  await find(page, "Personalize Dashboard");
  await expect(page.getByRole("button", { name: "Switch to default dashboard" })).toBeVisible();

  await start(page, "retail", code);
  await expect(home(page).first()).toHaveText("Savings Calculator");
  await expect(home(page)).toContainText(["Savings Calculator", "Offers"]);
});
