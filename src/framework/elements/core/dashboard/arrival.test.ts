import { renderHook } from "@testing-library/react";
import { expect, test, vi } from "vitest";
import { pending } from "@/base-models/service/pending";
import { useArrival } from "./arrival";

test("a page that comes bit by bit is waited for, a part that never comes holds up what stands below it for three seconds at most", async () => {
  vi.useFakeTimers();
  pending(new Promise(() => {})); // the bank never answers
  const page = document.createElement("div");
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
