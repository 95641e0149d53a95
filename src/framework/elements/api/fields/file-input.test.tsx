/*
 * Checks the file field through the page as a user meets it: each test binds it to an observable
 * form, chooses, drops or removes files, then compares the form's names with the input's
 * accessible description. Refused files show up only in that description, so most steps check both
 * sides. Steps within a test build on the files left by earlier ones.
 */
import { act, fireEvent, screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { FormPage } from "../forms/form-page";
import { field } from "./field";
import { FileInput, KB } from "./file-input";

/**
 * Each "x" is one byte, so `size` is the exact file size; 0 gives an empty file.
 */
const file = (name: string, size = 10) => new File(["x".repeat(size)], name);
const input = () => screen.getByLabelText<HTMLInputElement>("Document");
const names = (files: File[]) => files.map(({ name }) => name);

test("a file that was already chosen stays valid, even if it's larger than the space for further files", async () => {
  // `room` limits only newly taken files, while validation of the value uses `maxSize`, so 3 KB
  // passes here although 2 KB is the limit for additions.
  const form = observable({ files: [file("a.pdf", 3 * KB)] });
  show(<FileInput label="Document" room={2 * KB} max={3} {...field(form, "files")} />);
  await userEvent.upload(input(), file("b.pdf", KB));
  expect(names(form.files)).toEqual(["a.pdf", "b.pdf"]);
  expect(input()).toBeValid();
  await userEvent.upload(input(), file("c.pdf", 3 * KB));
  expect(input()).toHaveAccessibleDescription(/exceeds the maximum permissible size of 2 KB/);
});

test("only files that the server accepts are added, and the user is told what is wrong with the others", async () => {
  // Without this, user-event would filter by the `accept` attribute and c.exe would never reach
  // the field's own check.
  const user = userEvent.setup({ applyAccept: false });
  const form = observable({ files: [] as File[] });
  show(<FileInput label="Document" types={["pdf", "jpg"]} maxSize={KB} max={3} {...field(form, "files")} />);

  await user.upload(input(), [file("a.pdf"), file("b.JPG"), file("c.exe"), file("d.pdf", 0)]);
  expect(names(form.files)).toEqual(["a.pdf", "b.JPG"]);
  expect(input()).toHaveAccessibleDescription(/c\.exe: Invalid file type\. Upload \.PDF and \.JPG files only\. d\.pdf: .*is empty/);
  expect(screen.getByText("2 files selected")).toBeVisible();

  // 1025 bytes, one more than the limit; exactly 1024 would pass.
  await user.upload(input(), file("big.pdf", KB + 1));
  expect(input()).toHaveAccessibleDescription(/exceeds the maximum permissible size of 1 KB/);
  await user.upload(input(), file("empty.pdf", 0));
  expect(input()).toHaveAccessibleDescription(/is empty/);

  // The new a.pdf replaces the old one and moves behind b.JPG: b.JPG, d.pdf, a.pdf, e.pdf. That is
  // four, so the last is cut off.
  fireEvent.drop(input().parentElement!, { dataTransfer: { files: [file("d.pdf"), file("a.pdf", 20), file("e.pdf")] } });
  expect(names(form.files)).toEqual(["b.JPG", "d.pdf", "a.pdf"]);
  expect(input()).toHaveAccessibleDescription(/You can choose up to 3 files\.$/);

  await user.click(screen.getByRole("button", { name: "Remove d.pdf" }));
  expect(names(form.files)).toEqual(["b.JPG", "a.pdf"]);
  expect(input()).toBeValid();
});

test("if only one file is asked for, a new one replaces the previous one", async () => {
  const form = observable({ files: [] as File[] });
  show(<FileInput label="Document" {...field(form, "files")} />);
  await userEvent.upload(input(), file("a.pdf"));
  await userEvent.upload(input(), file("b.pdf"));
  expect(names(form.files)).toEqual(["b.pdf"]);
  expect(input(), "the browser itself says that no file is chosen").toHaveAccessibleDescription("Document: b.pdf");
  expect(screen.getByText("b.pdf")).toBeVisible();
  // 10 bytes would round to 0.0 KB, but the display never goes below 0.1.
  expect(screen.getByText("0.1 KB")).toBeVisible();
});

test("a file that was chosen before the permitted types were known is checked again when the form is submitted", async () => {
  const form = observable({ files: [] as File[], types: undefined as string[] | undefined });
  const Page = observer(() => (
    <FormPage submit="Send" onSubmit={() => {}}>
      <FileInput label="Document" types={form.types} {...field(form, "files")} />
    </FormPage>
  ));
  show(<Page />);
  await userEvent.upload(input(), file("a.exe"));
  // The observer must render again with the new types before the form is submitted.
  act(() => {
    form.types = ["pdf"];
  });
  await userEvent.click(screen.getByRole("button", { name: "Send" }));
  expect(input()).toHaveAccessibleDescription(/Invalid file type/);
});
