/*
 * Shows components whose loads fail or succeed on cue, and follows the same component through
 * failure, retry, removal and return. Loads are driven by local variables that the tests change
 * between steps, so each change has to come after the page has shown the result of the former
 * state.
 */
import { act, screen, waitFor } from "@testing-library/react";
import { observable } from "mobx";
import { expect, test, vi } from "vitest";
import { enter, press } from "@/test/open";
import { show } from "@/test/show";
import { lazyComponent, NamedComponent, provide } from "./component";
import { field } from "./elements/api/fields/field";
import { TextField } from "./elements/api/fields/text-field";
import { NewRelease } from "./elements/core/new-release/new-release";
import { screen as screenWith, viewModel } from "./screen";

test("a part of the page whose code couldn't be loaded can be tried again, and after a new release the page offers a reload", async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  const reload = vi.spyOn(location, "reload").mockImplementation(() => {});
  document.head.innerHTML = '<script type="module" src="/assets/start-1.js"></script>';
  // The served page names the same script as the document, so no reload is offered at first; a
  // later answer names start-2.js and stands for a new release.
  const served = vi.fn(async () => new Response('<script src="/assets/start-1.js">'));
  vi.stubGlobal("fetch", served);
  /** Fails like an import whose file can't be fetched, after reporting it as the code loader does. */
  const lost = () => {
    const payload = new TypeError("Failed to fetch");
    dispatchEvent(Object.assign(new Event("vite:preloadError"), { payload }));
    return Promise.reject(payload);
  };
  // Each try takes the next entry, since a retry discards the failed promise and calls the loader
  // again. Two failures are needed: one before the new release and one after it.
  const answers = [lost, lost, async () => ({ default: () => <p>A calendar</p> })];
  const Calendar = lazyComponent(() => answers.shift()!());
  show(
    <>
      <NewRelease />
      <Calendar />
    </>,
  );
  await screen.findByRole("button", { name: "Try again" });
  await waitFor(() => expect(served).toHaveBeenCalledOnce());
  expect(screen.queryByRole("button", { name: "Reload" })).toBeNull();

  served.mockResolvedValue(new Response('<script src="/assets/start-2.js">'));
  await press("Try again");
  await press("Reload");
  expect(reload).toHaveBeenCalledOnce();
  await press("Try again");
  expect(await screen.findByText("A calendar")).toBeVisible();
});

test.each([
  ["by pressing one button", () => screen.getAllByRole("button", { name: "Try again" })[0]!.click()],
  ["once the connection is back", () => dispatchEvent(new Event("online"))],
])("parts of the page that couldn't be loaded are all tried again %s", async (_, tryAgain) => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  document.head.innerHTML = "";
  let isConnected = false;
  const part = (text: string) =>
    lazyComponent(async () => {
      if (!isConnected) throw new TypeError("Failed to fetch");
      return { default: () => <p>{text}</p> };
    });
  const [Loans, Rates] = [part("Loans"), part("Rates")];
  show([<Loans key="loans" />, <Rates key="rates" />]);
  // Both parts must have failed before the connection returns. A part registers its retry when its
  // error is shown, and one press or one online event then runs all registered retries.
  await waitFor(() => expect(screen.getAllByRole("button", { name: "Try again" })).toHaveLength(2));
  isConnected = true;
  act(tryAgain);
  expect(await screen.findByText("Loans")).toBeVisible();
  expect(await screen.findByText("Rates")).toBeVisible();
});

test("an embedded component keeps its entries while its screen is left, but starts again after it was closed on the screen itself", async () => {
  // Created outside the screen, so that the test can open and close the embedded component while
  // its surroundings stay.
  const page = viewModel({ isOpen: true });
  provide(
    "typed",
    "test",
    screenWith(
      () => observable({ text: "" }),
      (vm) => <TextField label="Text" {...field(vm, "text")} />,
    ),
  );
  provide(
    "around",
    "test",
    screenWith(
      () => page,
      ({ isOpen }) => isOpen && <NamedComponent name="typed" family="test" />,
    ),
  );
  // Both showings get this same object, which carries the state across the unmounting. On removal
  // the outer component is marked as left first, so the embedded one puts its own state into the
  // holder's list and takes it out again when it's next shown.
  const holder = {};
  const element = <NamedComponent name="around" family="test" holder={holder} />;
  const { unmount } = show(element);
  await enter("Text", "Half a sentence");
  unmount();
  show(element);
  expect(await screen.findByLabelText("Text")).toHaveValue("Half a sentence");
  // Here the outer component stays on the page and isn't marked as left, so the embedded one's
  // state is dropped. Opening it again creates a new view model, whose text is empty.
  page.isOpen = false;
  await waitFor(() => expect(screen.queryByLabelText("Text")).toBeNull());
  page.isOpen = true;
  expect(await screen.findByLabelText("Text")).toHaveValue("");
});
