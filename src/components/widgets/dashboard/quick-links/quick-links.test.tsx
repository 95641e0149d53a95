import { waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { open, press } from "@/test/open";

test.each([
  ["maker", "Issue Draft", "issue-demand-draft"],
  ["retail", "Open TD", "td-open"],
])("%s is led to what companies or customers do every day: %s", async (as, label, name) => {
  const dashboard = await open("quick-links", { as });
  await press(label);
  await waitFor(() => expect(dashboard.entry).toMatchObject({ name }));
});
