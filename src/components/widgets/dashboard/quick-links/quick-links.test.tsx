/*
 * Opens the widget as different users and follows its links. The bare import of `./links` loads
 * that script before any test runs, which the last test depends on.
 */
import { waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";
import "./links";
import { nls } from "./texts";

// Each row has the user, a label that only this user's set contains, and the screen it must open.
test.each([
  ["maker", "Issue Draft", "issue-demand-draft"],
  ["retail", "Open TD", "td-open"],
])("%s has the quick links for companies or for retail customers, e.g. %s", async (as, label, name) => {
  const dashboard = await open("quick-links", { as });
  await press(label);
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name }));
});

// Fails if the labels are read when the script loads. The changed text stays in `nls` afterwards,
// so a later test in here would find "Virement", too.
test("a translation that arrives after the quick links' script is still shown", async () => {
  Object.assign(nls.quickLinks.makers, { payments: "Virement" });
  await open("quick-links", { as: "maker" });
  await press("Virement");
});
