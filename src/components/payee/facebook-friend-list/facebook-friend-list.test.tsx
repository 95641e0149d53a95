/*
 * Opens the payee form twice, first without a social network and then with a simulated one, and
 * checks that choosing a friend fills in both names.
 */
import { screen } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { socialNetworks } from "@/components/social-media/networks";
import { choose, open, press } from "@/test/open";

test("a new beneficiary's names can be taken from a friend in a social network, if the bank has set one up", async () => {
  // Waiting for the name field first proves that the form is rendered. Otherwise the button's
  // absence would mean nothing.
  await open("peer-to-peer-payee");
  expect(await screen.findByLabelText("Beneficiary Name")).toHaveValue("");
  expect(screen.queryByRole("button", { name: "Click to select contact" })).toBeNull();

  // Removes what the first opening rendered, so that the label queries below can't find two forms.
  document.body.replaceChildren();
  socialNetworks.facebook = { script: "https://network.example/sdk.js", id: "1234567890123456" };
  // No script is loaded. `onload` is called in a microtask, so a handler that is assigned just
  // after `append` is still found.
  vi.spyOn(document.head, "append").mockImplementation(
    (script) => void queueMicrotask(() => (script as HTMLScriptElement).onload?.(new Event("load"))),
  );
  vi.stubGlobal("FB", {
    init: () => {},
    getLoginStatus: (then: (answer: object) => void) => then({ status: "connected" }),
    api: (_url: string, _query: object, then: (answer: object) => void) =>
      then({ data: [{ id: "7", name: "Kavya Rao", first_name: "Kavya" }] }),
  });
  await open("peer-to-peer-payee");
  await press("Click to select contact");
  await press("Click Here to Login to Facebook");
  await choose("Contacts", "Kavya Rao");
  expect(screen.getByLabelText("Beneficiary Name")).toHaveValue("Kavya Rao");
  expect(screen.getByLabelText("Nickname")).toHaveValue("Kavya");
});
