/*
 * Checks which text color, if any, is reported as hard to read for a given set of brand styles.
 */
import { expect, test } from "vitest";
import { unreadableColours } from "@/records/brand-colours";

const navy = "rgb(15, 42, 82)";
/**
 * Backgrounds for a dark look. They are combined with the light texts below, so that only the main
 * color differs between the last two cases.
 */
const dark = { "--base-background-primary": "rgb(30, 38, 46)", "--base-background-tertiary": "rgb(20, 26, 32)" };
const light = { "--base-text-primary": "#eeeeee", "--base-text-secondary": "#bbbbbb", "--base-color-danger": "#ff8a80" };

// Each row has a title, the styles and the variable expected in the report, or undefined for none.
// A dark header alone reports "--header-color", although the brand doesn't set it, so standard
// colors count too.
test.each([
  ["the standard look", {}, undefined],
  ["a pale main color", { "--base-color-primary": "rgb(250, 210, 120)" }, "--base-color-primary"],
  ["a dark header with the standard text", { "--header-background": navy }, "--header-color"],
  ["a dark header with white text", { "--header-background": navy, "--header-color": "rgba(255, 255, 255, 0.9)" }, undefined],
  ["text that is almost transparent", { "--base-text-primary": "rgba(0, 0, 0, 0.3)" }, "--base-text-primary"],
  [
    "a gradient with one end that is too light",
    { "--header-background": `linear-gradient(to right, ${navy}, rgb(240, 240, 240))`, "--header-color": "#ffffff" },
    "--header-color",
  ],
  ["light on dark", { ...dark, ...light, "--base-color-primary": "rgb(126, 200, 182)" }, undefined],
  ["light on dark with a main color that is too dark", { ...dark, ...light, "--base-color-primary": navy }, "--base-color-primary"],
])("hard-to-read text is reported, and nothing else: %s", (_, styles, text) => expect(unreadableColours(styles)?.text).toBe(text));
