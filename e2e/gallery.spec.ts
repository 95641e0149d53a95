import axe from "axe-core";
import { expect, test } from "./journey";

test.beforeEach(async ({ page }) => {
  // Some elements read lists that only administrators see.
  await page.request.post("/pern/j_security_check", {
    form: { j_username: "adminmaker", j_password: "Sandbox@1" },
    headers: { usertype: "ADMIN" },
  });
  await page.goto("/gallery.html");
});

for (const direction of ["Left to right", "Right to left"])
  test(`the elements have no serious accessibility fault, written from ${direction.toLowerCase()}`, async ({ page }) => {
    await page.getByText(direction).click();
    await page.getByRole("textbox", { name: "Letter" }).waitFor(); // the text editor loads last
    await page.evaluate(axe.source);
    const findings = await page.evaluate(async () => {
      const { violations } = await (window as unknown as { axe: typeof axe }).axe.run();
      return violations
        .filter(({ impact }) => impact === "serious" || impact === "critical")
        .flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
    });
    expect(findings).toEqual([]);
  });

test("markup from outside is shown without scripts, forms and frames, and its links open in a new window", async ({ page }) => {
  const markup = page.getByRole("region", { name: "Markup" });
  await markup.getByText("Press here").click();
  await expect(markup.getByText("Dear customer")).toBeVisible();
  await expect(markup.getByRole("link", { name: "More" })).toHaveAttribute("rel", "noopener noreferrer");
  await expect(
    markup.locator("script, iframe, form, input, dialog, rect, [onclick], [onerror], [href^=javascript], [src^='/']"),
  ).toHaveCount(0);
  await expect(markup.locator("a[href]:not([target=_blank]), area:not([target=_blank]), .m_3d7bc908")).toHaveCount(0);
  await expect(page).toHaveTitle("Elements");
});

test("the text editor formats text, and its source can be edited", async ({ page }) => {
  const markup = page.getByRole("region", { name: "Markup" });
  const letter = markup.getByRole("textbox", { name: "Letter" });
  await letter.press("ControlOrMeta+a");
  await letter.press("Delete");
  await markup.getByRole("button", { name: "Bold" }).click();
  await page.keyboard.insertText("No\u00a0break");
  await markup.getByRole("button", { name: "Edit the source" }).click();
  const source = page.getByRole("dialog").getByRole("textbox");
  await expect(source).toHaveValue(/<strong>No break</);
  await source.fill("<p><em>Kind regards</em></p>");
  await page.getByRole("dialog").getByRole("button", { name: "Save" }).click();
  await expect(letter).toHaveText("Kind regards");
  await expect(markup.getByText("Kind regards")).toHaveCount(2);
});

test("text that a phone's keyboard inserts at once is kept whole, but typing stops at the maximum length", async ({ page }) => {
  const card = page.getByLabel("Card number").first();
  await card.fill("");
  await page.keyboard.type("41112222333344445");
  await expect(card).toHaveValue("4111 2222 3333 4444");
  await card.fill("");
  await page.keyboard.insertText("41112222333344445");
  await expect(card).toHaveValue("4111 2222 3333 4444 5");
  await page.keyboard.type("6");
  await expect(card).toHaveValue("4111 2222 3333 4444 5");
});

test("composed text is entered only once, and may exceed the maximum length until it is complete", async ({ page }) => {
  const keyboard = await page.context().newCDPSession(page);
  const begin = async (...texts: string[]) => {
    for (const text of texts)
      await keyboard.send("Input.imeSetComposition", { text, selectionStart: text.length, selectionEnd: text.length });
  };
  const compose = async (text: string, ...before: string[]) => {
    await begin(...before, text);
    await keyboard.send("Input.insertText", { text });
  };
  for (const [label, entered] of [
    ["Daily limit", "5071"],
    ["Card number", "5071"],
    ["One-time password", "5071"],
    ["Nickname", "5071"],
  ] as const) {
    const field = page.getByLabel(label).first();
    await field.fill("");
    for (const digit of "५०71") await compose(digit);
    await expect(field).toHaveValue(entered);
  }
  const remarks = page.getByLabel("Remarks").first();
  await remarks.fill(` ${"x".repeat(77)}`);
  await compose("你好", "n", "ni", "niha", "nihao");
  await expect(remarks).toHaveValue(` ${"x".repeat(77)}你好`);

  const nominees = page.getByRole("list", { name: "Nominees" });
  await nominees.getByRole("button", { name: "Edit" }).click();
  const share = nominees.getByLabel("Share");
  await share.fill("");
  await begin("2", "25");
  await page.keyboard.press("Enter"); // some keyboards continue composing until Enter is pressed
  await expect(nominees).toContainText("Asha Rao, 25 %");
});

test("an error in one of several numbers hides the help text that they share", async ({ page }) => {
  const months = page.getByRole("group", { name: "Tenure" }).first().getByLabel("Months");
  const help = page.getByText("Up to 10 years", { exact: true }).first();
  await months.fill("1,5");
  await expect(help).toHaveCSS("opacity", "0");
  await months.fill("1");
  await expect(help).toHaveCSS("opacity", "1");
});
