/*
 * Records where a widget's title stands in the frames drawn while a home page loads, and demands
 * one single place. Slowed responses stretch the loading, so that a shift would be noticed. The
 * route, the exposed function and the script must be in place before the page starts.
 */
import { expect, test } from "./journey";
import { start } from "./signed-in";

test("the widgets of a home page appear from top to bottom, so that none is moved by those above it", async ({ page, code }) => {
  await page.route("**/transactions**", async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 300)); // a widget loads its content in two steps
    await route.continue();
  });
  // A set keeps equal values once: a title that stays put leaves one entry however many frames
  // report it, while a jump from 640 to 820 leaves two.
  const places = new Set<number>();
  await page.exposeFunction("stands", (place: number) => places.add(place));
  await page.addInitScript(() => {
    const look = () => {
      const title = document.querySelector("main h1");
      // Widgets without height aren't shown yet and are skipped. The distance is taken from the
      // page's title, so scrolling doesn't count as a move.
      for (const widget of document.querySelectorAll<HTMLElement>("main h2"))
        if (title && widget.offsetHeight && widget.textContent.startsWith("My Approved List"))
          Object(window).stands(Math.round(widget.getBoundingClientRect().top - title.getBoundingClientRect().top));
      requestAnimationFrame(look);
    };
    look();
  });
  await start(page, "approver", code);
  await expect(page.getByRole("heading", { name: "Account Summary" })).toBeVisible();
  await expect(page.locator("main .mantine-Skeleton-root")).toHaveCount(0);
  // An empty set fails too, so the widget must have been seen at least once.
  expect([...places]).toHaveLength(1);
});
