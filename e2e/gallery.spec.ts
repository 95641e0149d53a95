import axe from "axe-core";
import { expect, test } from "./journey";

for (const direction of ["Left to right", "Right to left"])
  test(`the elements keep nobody out, written from ${direction.toLowerCase()}`, async ({ page }) => {
    await page.goto("/gallery.html");
    await page.getByText(direction).click();
    await expect(page.getByRole("region", { name: "TextField" })).toBeVisible();
    await page.evaluate(axe.source);
    const findings = await page.evaluate(async () => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run();
      return violations
        .filter(({ impact }) => impact === "serious" || impact === "critical")
        .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
    });
    expect(findings).toEqual([]);
  });
