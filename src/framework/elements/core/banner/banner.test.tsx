/*
 * Checks the two ways to hide the banner: both remove the text, but only a dismissal sends an
 * update. Closing has to come first, since the second round also proves that a closed announcement
 * is back after a new mount.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { bank, signIn, tell } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import Banner from "./banner";

test("a closed announcement appears again on the next page, and only a dismissal is reported to the bank", async () => {
  signIn("retail");
  // Puts an entry without a `bannerBody` before the others, which the banner has to skip to show
  // the expected text.
  tell<{ mailerUserMapDTOs: object[] }>("GET mailbox/mailers", ({ mailerUserMapDTOs: all }) => ({
    mailerUserMapDTOs: [{ mapId: "says nothing" }, ...all],
  }));
  const text = /^Never tell anyone your password/;
  for (const [button, dismissals] of [
    ["Close", 0],
    ["Dismiss", 1],
  ] as const) {
    const { unmount } = show(<Banner />);
    expect(await screen.findByText(text)).toBeVisible();
    expect(screen.getByRole("button", { name: "View More" })).toBeVisible();
    await press(button);
    await waitFor(() => expect(screen.queryByText(text)).toBeNull());
    expect(bank.sent("PUT mailbox/mailers/1.0")).toHaveLength(dismissals);
    unmount();
  }
});
