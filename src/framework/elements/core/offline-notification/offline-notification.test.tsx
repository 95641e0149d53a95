/*
 * Plays a connection that is lost, comes back briefly and is lost again, on a fake clock, and
 * checks which form of the notice is shown.
 */
import { act, screen } from "@testing-library/react";
import { expect, onTestFinished, test, vi } from "vitest";
import { show } from "@/test/show";
import { OfflineNotification } from "./offline-notification";

test("the offline notice shrinks 5 seconds after the last loss of the connection", () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  show(<OfflineNotification />);
  // The time passes first, then the event fires.
  const after = (ms: number, event?: "online" | "offline") =>
    act(() => {
      vi.advanceTimersByTime(ms);
      if (event) window.dispatchEvent(new Event(event));
    });
  const full = () => screen.queryByText(/You currently seem to be offline/);
  after(0, "offline");
  // Cancels the 5-second timer and starts the 600 ms fade, which the next loss interrupts after
  // 500 ms.
  after(4000, "online");
  after(500, "offline");
  // 4900 ms after the second loss, but 9400 ms after the first: a timer that hadn't started again
  // would have fired.
  after(4900);
  expect(full()).toBeVisible();
  after(200);
  expect(full()).toBeNull();
  expect(screen.getByText(/^Last updated at/)).toBeVisible();
  after(0, "online");
  after(700);
  expect(screen.getByRole("status")).toBeEmptyDOMElement();
});
