/*
 * Checks the captcha's view model and its field together, in a form whose submission goes through
 * `guard`. The test bank hands out the letters and records the requests it gets, while a mock
 * takes the place of the guarded request, so a test can tell whether that request was let through.
 * `open` has to run first, as it resets the mock and waits for the first picture.
 */
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, it, vi } from "vitest";
import { messages } from "@/base-models/messages";
import { FailedCall } from "@/base-models/request";
import { publicModel } from "@/framework/view-model/public-model";
import { bank, signIn } from "@/test/bank";
import { type } from "@/test/open";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { captcha } from "./captcha";
import { CaptchaField } from "./captcha-field";

const call = vi.fn();
/**
 * Call this just before answering: each refresh brings other letters, and the first entry has to
 * be the current one.
 */
const letters = () => bank.codes[0]!.code;
const picture = () => screen.findByAltText<HTMLImageElement>("Image Captcha");

/** Shows a form that asks the bank something before the user has logged in. */
async function open(): Promise<void> {
  call.mockReset().mockResolvedValue("done");
  signIn();
  publicModel.init();
  const vm = captcha();
  show(
    <FormPage onSubmit={() => vm.guard(call)} onCancel={null}>
      <CaptchaField captcha={vm} />
    </FormPage>,
  );
  await picture();
}

async function answer(text: string): Promise<void> {
  // An empty text leaves the field untouched, so the form is submitted with nothing typed.
  if (text) await type("Enter Captcha", text);
  await userEvent.click(screen.getByRole("button", { name: "Submit" }));
}

it("sends the request only if the letters were typed correctly", async () => {
  await open();
  const { src: first } = await picture();
  await answer("");
  expect(screen.getByText("Invalid Captcha")).toBeVisible();
  // The field's own `required` rule stops the form, so `guard` never runs. The refusal still
  // counts as an attempt and brings a new picture.
  expect(bank.calls.map(({ address }) => address)).not.toContainEqual(expect.stringContaining("validateCaptcha"));

  const { src } = await picture();
  expect(src).not.toBe(first);
  await answer("?");
  await waitFor(() => expect(messages.map(({ detail }) => detail)).toEqual(["Invalid Captcha"]));
  // This time the letters were checked, and `guard` itself asks for new ones, which also clears
  // the field.
  await waitFor(async () => expect((await picture()).src).not.toBe(src));
  expect(screen.getByLabelText("Enter Captcha")).toHaveValue("");
  expect(call).not.toHaveBeenCalled();

  await answer(letters().toLowerCase());
  await waitFor(() => expect(call).toHaveBeenCalledOnce());
  // The earlier error is gone because `guard` closes error messages before it checks the letters.
  expect(messages).toHaveLength(0);
});

it("doesn't accept letters if their check has failed", async () => {
  await open();
  // The address of the audio contains the captcha's session, so replacing its method and its end
  // gives the address of the check for the same letters.
  const sound = bank.calls.find(({ address }) => address.endsWith("/audio"))!.address;
  bank.fail(sound.replace("GET", "POST").replace("audio", `validateCaptcha/${letters()}`), 503);
  await answer(letters());
  // The failed check reports its own error, then counts as `isValid: false`, which adds the second
  // message.
  await waitFor(() => expect(messages.map(({ detail }) => detail)).toEqual(["The bank can't respond right now.", "Invalid Captcha"]));
  expect(call).not.toHaveBeenCalled();
});

it("shows new letters if the request fails, and reads them out", async () => {
  await open();
  call.mockRejectedValue(new FailedCall(400));
  const { src } = await picture();
  await answer(letters());
  await waitFor(async () => expect((await picture()).src).not.toBe(src));

  // The sound is requested only after the picture has arrived, so it has to be awaited separately.
  expect(await screen.findByLabelText("Audio Captcha")).toHaveAttribute("src", expect.stringMatching(/^data:audio\/wav;base64,/));
});
