/*
 * Checks which language, direction and market wording the texts end up with. The language is
 * settled once, when the bundle module loads, so the tests prepare the page or the session storage
 * first and import the modules afterwards. All tests share the same page element and storage.
 */
import { beforeEach, expect, test, vi } from "vitest";

const page = document.documentElement;

/** Returns what a page shows to a user who has chosen a language, or none. */
async function open(chosen?: string) {
  // Without fresh modules, a second call would get the language and texts of the first.
  vi.resetModules();
  if (chosen) sessionStorage.setItem("user-locale", chosen);
  const { nls } = await import("@/resources/nls/generic");
  return { cancel: nls.common.cancel, name: nls.common.name, dir: page.dir, lang: page.lang };
}

beforeEach(() => {
  sessionStorage.clear();
  page.lang = "";
});

test("texts and direction follow the chosen language, otherwise the page's, if the app has texts in it", async () => {
  const english = { cancel: "Cancel", name: "{firstName} {lastName}", dir: "ltr" };
  const arabic = { ...english, cancel: "إلغاء", dir: "rtl" };
  expect(await open()).toEqual({ ...english, lang: "en" });
  page.lang = "ar";
  expect(await open()).toEqual({ ...arabic, lang: "ar" });
  // Hebrew is written from right to left, but the direction must be that of the English texts
  // shown instead.
  for (const foreign of ["sv", "he"]) expect(await open(foreign)).toEqual({ ...english, lang: "en" });
  expect(await open("ar-AE")).toEqual({ ...arabic, lang: "ar-AE" });
});

test("a family's texts are translated when one of its screens is opened, also under another family's name", async () => {
  page.lang = "ar";
  await open();
  const { nls: early } = await import("@/resources/nls/confirm-screen"); // loaded early, together with code of the home page
  const { locateComponent, setAuthorised } = await import("@/framework/component");
  setAuthorised(["demand-deposit-statement-request"], []);
  await locateComponent("pin-login", "login");
  const { nls } = await import("@/components/login/pin-login/texts");
  expect(nls.enterPin).toBe("أدخل الرقم السري");
  await locateComponent("demand-deposit-statement-request", "demand-deposits");
  // This is still the object from the early import: its texts were replaced in place, as a new
  // object wouldn't reach code that holds the old one.
  expect(early.print).toBe("طباعة");
  const { nls: statements } = await import("@/extensions/components/accounts/statement-request.texts");
  expect(statements.statementPhysical).toBe("طلب كشف حساب");
});

test("a text that only some markets have is translated there, and empty elsewhere", async () => {
  page.lang = "ar";
  const footer = async (market: string) => {
    page.dataset.market = market;
    vi.resetModules();
    await (await import("@/resources/bundle")).translate("origination");
    return (await import("@/resources/nls/origination-generic")).nls.productFooter.line1;
  };
  expect(await footer("beta")).toMatch(/^موقعنا/);
  // A translation doesn't fill a text that is empty in English, unless the market has given it a
  // wording first.
  expect(await footer("alpha")).toBe("");
  // The preparation before each test resets the storage and the language, but not the market.
  delete page.dataset.market;
});
