/*
 * Runs wear with brands encoded as the bank encodes them, and reads the result from the page
 * element's aria-busy mark and the root element's inline style. The module isn't loaded anew
 * between tests, so the variables that one test sets stay until the next call of wear removes
 * them.
 */
import { expect, test } from "vitest";
import { type CurrentBrand, currentBrand, wear } from "./brand";

/**
 * A string is encoded as it stands, which allows an asset that isn't JSON.
 */
const brand = (styles: object | string): CurrentBrand => ({
  assetDTO: { brandId: "7", asset: btoa(typeof styles === "string" ? styles : JSON.stringify(styles)) },
});
const colour = () => document.documentElement.style.getPropertyValue("--base-color-primary");
const painted = () => !document.getElementById("page")!.hasAttribute("aria-busy");

test("the page appears with its brand's style variables once they have loaded, and the next brand removes them all", async () => {
  document.body.innerHTML = '<div id="page" aria-busy="true"></div>';
  // Holding the resolver keeps the request pending, so that the page can be looked at before the
  // brand is there.
  let answer = (_: CurrentBrand) => {};
  const first = wear(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  expect(painted()).toBe(false);
  // The number becomes "4rem", and display is dropped because its name doesn't begin with two
  // hyphens.
  answer(brand({ "--base-color-primary": "navy", "--header-height": 4, display: "none" }));
  await first;
  expect([painted(), colour()]).toEqual([true, "navy"]);
  expect(document.documentElement.style.getPropertyValue("--header-height")).toBe("4rem");
  expect(document.documentElement.style.display).toBe("");
  await wear(Promise.resolve({}));
  expect(colour()).toBe("");
});

test("style values with an address are ignored, unless it's that of a brand's own picture", async () => {
  const logo = 'url("/pern/v1/brands/7/images/logo.svg")';
  // The fourth value hides the word url behind a CSS escape and is caught by its backslash; the
  // last one begins like a picture's path, but its dots don't fit a brand's id.
  const asks = ["url(/logout)", "URL('/logout')", 'image-set("/logout" 1x)', "u\\72l(/logout)", 'url("/pern/v1/brands/../../logout")'];
  const styles = Object.fromEntries(asks.map((value, at) => [`--asks-${at}`, value]));
  await wear(Promise.resolve(brand({ ...styles, "--header-logo": logo, "--base-color-text": "rgb(0 0 0 / 80%)" })));
  const { style } = document.documentElement;
  expect(asks.filter((_, at) => style.getPropertyValue(`--asks-${at}`))).toEqual([]);
  expect([style.getPropertyValue("--header-logo"), style.getPropertyValue("--base-color-text")]).toEqual([logo, "rgb(0 0 0 / 80%)"]);
});

test.each([
  ["can't answer", () => Promise.reject(new Error())],
  ["returns something else", async () => brand("<html>")],
])("the page appears with the standard look if the bank %s", async (_, answer) => {
  document.body.innerHTML = '<div id="page" aria-busy="true"></div>';
  await wear(answer());
  expect([painted(), (await currentBrand).brandId]).toEqual([true, undefined]);
});
