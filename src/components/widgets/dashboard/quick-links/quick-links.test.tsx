import { waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";
import "./links";
import { nls } from "./texts";

test.each([
  ["maker", "Issue Draft", "issue-demand-draft"],
  ["retail", "Open TD", "td-open"],
])("%s is led to what companies or customers do every day: %s", async (as, label, name) => {
  const dashboard = await open("quick-links", { as });
  await press(label);
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name }));
});

test("a language's words that come after the links' script are shown", async () => {
  Object.assign(nls.quickLinks.makers, { payments: "Virement" });
  await open("quick-links", { as: "maker" });
  await press("Virement");
});
