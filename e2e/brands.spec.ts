/*
 * Carries a brand from its design to its effect. A staff user sets two colours, sees them in the
 * review and maps the brand to a segment, after which a retail customer logs in and meets them.
 * The steps build on each other: the mapping needs the saved brand, and the customer's view needs
 * the mapping.
 */
import { expect, test } from "./journey";
import { find, pick, press, start } from "./signed-in";

test("staff design a brand and map it to a segment, whose customers see it everywhere", async ({ page, code }) => {
  await start(page, "adminapprover", code);
  await find(page, "Manage Brand");
  await press(page, "Create Brand");
  await page.getByLabel("Brand Name").fill("Sunrise");
  const images = Buffer.from([80, 75, 5, 6, ...Array(18).fill(0)]); // an empty zip file
  await page.getByLabel("Images").setInputFiles({ name: "images.zip", mimeType: "application/zip", buffer: images });
  await press(page, "Base Colors");
  await page.getByRole("button", { name: /^Main Color/ }).click();
  await page.getByLabel("Color Code").fill("#b03a0a");
  // Two presses of Tab lead from the colour code to the hue slider. Moving by keyboard matters,
  // since browsers show some focus outlines for keyboard focus but not after a click.
  for (let step = 0; step < 2; step++) await page.keyboard.press("Tab");
  const hue = page.getByRole("slider", { name: "Hue" });
  await expect(hue).toBeFocused();
  await expect(hue.locator("div").last()).toHaveCSS("outline-style", "solid"); // the build drops colours that seem unused
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await press(page, "Button");
  await page.getByRole("button", { name: /^Text Standard/ }).click();
  await page.getByLabel("Color Code").fill("#ffffaa");
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await press(page, "Review");
  // Browsers report computed colours as rgb(), so #b03a0a is written here by its three bytes: b0
  // is 176, 3a is 58 and 0a is 10.
  const orange = "rgb(176, 58, 10)";
  await expect(page.getByRole("button", { name: "Primary Button" })).toHaveCSS("background-color", orange);
  await expect(page.getByRole("button", { name: "Primary Button" })).toHaveCSS("color", "rgb(255, 255, 170)");
  await press(page, "Confirm");
  await expect(page.getByRole("heading", { name: "Create New Brand Confirmation" })).toBeVisible();

  await find(page, "Manage Brand");
  await page.getByRole("tab", { name: "Mapping" }).click();
  await press(page, "Create Mapping");
  await pick(page, "Mapping Type", "Segment");
  await pick(page, "User Type", "Retail User");
  await pick(page, "Segment", "Mass");
  await pick(page, "Brand", /Sunrise/);
  await press(page, "Review");
  await press(page, "Confirm");
  await expect(page.getByRole("heading", { name: "Create Brand Mapping Confirmation" })).toBeVisible();

  await start(page, "retail", code);
  await expect(page.getByRole("button", { name: "Brimora Bank" })).toHaveCSS("color", orange);
  // A second page is opened to show that the brand also holds away from the home page.
  await find(page, "Stop Cheque");
  await expect(page.getByRole("button", { name: "Review" })).toHaveCSS("background-color", orange);
});
