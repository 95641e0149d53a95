/*
 * Checks the time limit of `useArrival` with fake timers. New placeholders every two seconds keep
 * the page marked as arriving, for eight seconds in all, and the mark goes once the last one has
 * stayed for three.
 */
import { renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { pending } from "@/base-models/service/pending";
import { useArrival } from "./arrival";

test("content below a missing part stays hidden while further parts arrive, but no longer than three seconds for the same part", async () => {
  vi.useFakeTimers();
  pending(new Promise(() => {})); // the bank never answers
  const page = document.createElement("div");
  // This makes a new element each time. The hook compares elements by identity, so an equal
  // placeholder still counts as another part and restarts the wait.
  const showNext = () => {
    page.innerHTML = "<i data-coming></i>";
  };
  showNext();
  renderHook(() => useArrival({ current: page }, "home"));
  for (let part = 0; part < 4; part++) {
    await vi.advanceTimersByTimeAsync(2000);
    expect(page.dataset).toHaveProperty("arriving");
    showNext();
  }
  await vi.advanceTimersByTimeAsync(3000);
  expect(page.dataset).not.toHaveProperty("arriving");
});
