/*
 * Takes the inactivity watch through a whole session on a faked clock: warning, continued use,
 * then sign-out. `after` moves the clock to a minute counted from the start, and one key press on
 * the way restarts the count of unused time.
 */
import { screen, waitFor } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { baseService } from "@/base-models/service-base";
import { MessageBox } from "@/framework/elements/core/message-box/message-box";
import { UntilSignedOut } from "@/framework/elements/core/signed-out/signed-out";
import { bank, signIn } from "@/test/bank";
import { show } from "@/test/show";
import { watchInactivity } from "./inactivity";

const opened = vi.spyOn(location, "assign").mockImplementation(() => {});

test("an inactive user is warned, can continue by using the page, and is otherwise signed out with the reason", async () => {
  signIn("retail");
  await baseService.fetch({ url: "me" });
  const start = Date.now();
  vi.useFakeTimers({ toFake: ["Date"] });
  // Only `Date` is faked, so the watch's own interval would still take ten real seconds. The event
  // makes it check at once.
  const after = (minutes: number) => {
    vi.setSystemTime(start + minutes * 60_000);
    document.dispatchEvent(new Event("visibilitychange"));
  };
  watchInactivity();
  show(
    <UntilSignedOut>
      <MessageBox />
      Balance: 12,000
    </UntilSignedOut>,
  );
  const calls = bank.calls.length;
  after(14);
  expect(await screen.findByText(/^Your session ends in two minutes/)).toBeVisible();
  expect(bank.calls).toHaveLength(calls);
  // The watch began 14 minutes ago, which is more than half a session, so this use also sends a
  // request.
  dispatchEvent(new Event("keydown"));
  await waitFor(() => expect(screen.queryByText(/^Your session ends/)).toBeNull());
  await waitFor(() => expect(bank.calls.length, "a request that tells the bank of the use").toBeGreaterThan(calls));
  // Counted from the key press at minute 14, this is 14 unused minutes, while minute 30 makes 16
  // and is past the session's end.
  after(28);
  expect(screen.getByText(/Balance/)).toBeVisible();
  after(30);
  await waitFor(() => expect(screen.queryByText(/Balance/)).toBeNull());
  await waitFor(() => expect(opened).toHaveBeenCalledWith(expect.stringContaining("module=login")));
  expect(bank.calls.some(({ address }) => address === "DELETE session")).toBe(true);
  expect(sessionStorage.getItem("sign-in-reason")).toContain("Your session has expired");
});
