/*
 * Runs the upload step against the test bank, and checks what is stored there as well as what the
 * screen shows. The tests follow files from the input to the application's list of documents, and
 * cover deletion, the size limits, a lost response and changing applicants. `attach` finds an
 * input by the document's name, so it works only while that name occurs once; with several
 * applicants, the tests pick inputs by position.
 */
import { act, screen, waitFor, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { questions } from "@/base-models/questions";
import { baseService } from "@/base-models/service-base";
import { bank, loseAnswer } from "@/test/bank";
import { pick, press } from "@/test/open";
import { openStages, openStep } from "@/test/open-step";

const MB = 1024 * 1024;
/**
 * Each "x" takes one byte, so `size` is the file's size in bytes.
 */
const file = (name: string, size = 10) => new File(["x".repeat(size)], name);
const attach = async (name: string, ...files: File[]) => userEvent.upload(await screen.findByLabelText(name), files);

test("mandatory documents are uploaded with their type, and then belong to the application", async () => {
  const opened = await openStep("document-upload", { product: "PGSAV1" });
  await press("Save and Continue");
  expect(await screen.findByText("No file selected. Please select a file to upload")).toBeVisible();
  await attach("Passport", file("front.png"), file("back.png"));
  // Each unsent file has its own remarks field, in the order of the files, so index 1 belongs to
  // back.png.
  await userEvent.type(screen.getAllByRole("textbox", { name: "Remarks" })[1]!, "last page");
  await attach("Utility Bill", file("power.doc"));
  // This file hasn't been sent, so deleting it only takes it off the list.
  await press("Delete Document power.doc");
  expect(screen.queryByText("power.doc")).toBeNull();
  await press("Save and Continue");
  await waitFor(() => expect(opened.done).toHaveBeenCalledOnce());

  const [sent] = bank.sent("POST contents") as Record<string, string>[];
  expect(sent).toMatchObject({ documentCategoryId: "IDENTITY", documentNatureType: "MANDATORY", transactionType: "OR" });
  // The checklist's ID is sent under both names.
  expect(sent).toMatchObject({ documentTypeId: sent!.documentChecklistId, moduleIdentifier: "ORIGINATION" });
  const address = `submissions/${opened.application.submissionId}/documents`;
  const { documents } = await baseService.fetch<{ documents: { contentId: { value: string }; documentName: string }[] }>({ url: address });
  // An array must match in length too, so this also shows that power.doc wasn't stored.
  expect(documents).toMatchObject([
    { categoryId: "IDENTITY", documentType: "PASSPORT", documentName: "front.png" },
    { categoryId: "IDENTITY", documentType: "PASSPORT", documentName: "back.png", remarks: "last page" },
  ]);
  const review = within(screen.getByRole("region", { name: "Review" }));
  expect(review.getByRole("button", { name: "back.png" })).toBeVisible();
});

test("a file that exceeds the total size isn't added to the application, and earlier files aren't sent twice", async () => {
  const { application, done } = await openStep("document-upload", { as: "retail", product: "PGSAV1" });
  await attach("Bank Statements", file("2024.png", 3 * MB));
  await press("Save and Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // The stored 2024.png no longer counts towards the size on the screen, so another 3 MB fits
  // within 5 MB.
  await attach("Bank Statements", file("2025.png", 3 * MB));
  // Now 3 MB are waiting, which leaves 2 MB, so the input refuses this file.
  await attach("Utility Bill", file("power.png", 3 * MB));
  expect(screen.getByText(/exceeds the maximum permissible size of 2 MB/)).toBeVisible();
  await press("Save and Continue");
  // The bank does count the stored file: 3 MB and 3 MB make 6 MB, which is over its limit of 5 MB.
  expect(await screen.findByText("The total size of all documents must not exceed 5 MB.")).toBeVisible();
  const taken = () =>
    baseService.fetch<{ documents?: { contentId: { value: string } }[] }>({ url: `submissions/${application.submissionId}/documents` });
  const { documents = [] } = await taken();
  expect(documents).toHaveLength(1);
  // One upload for each of the two files. The second save skips 2024.png, because its `file`
  // became null once it was stored.
  await waitFor(() => expect(bank.sent("POST contents")).toHaveLength(2));

  // The bank didn't take this file, so it has no `contentId` and is removed without a call.
  await press("Delete Document 2025.png");
  // The application no longer contains the file, even if the file itself can't be deleted.
  bank.fail(`DELETE contents/${documents[0]!.contentId.value}`);
  await press("Delete Document 2024.png");
  await waitFor(() => expect(screen.queryByText("2024.png")).toBeNull());
  // The bank leaves the list out when it has no documents.
  expect((await taken()).documents).toBeUndefined();
  await press("Save and Continue");
  // The step can be finished without any files, as none of the documents asked for here is
  // mandatory.
  await waitFor(() => expect(done).toHaveBeenCalledTimes(2));
});

test("if a response is lost, the bank's list shows whether the file was added, and the other files are still sent", async () => {
  const { application, done } = await openStep("document-upload", { product: "PGSAV1" });
  await attach("Passport", file("front.png"), file("back.png"));
  const address = `submissions/${application.submissionId}/documents`;
  // The bank stores the document, but the response to the request never arrives.
  loseAnswer(`POST ${address}`);
  await press("Save and Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  // `findOutcome` finds the file's `contentId` in the bank's list, so the user isn't asked what
  // happened.
  expect(questions).toEqual([]);
  // Two documents mean that neither file is missing and neither was added twice.
  expect((await baseService.fetch<{ documents: object[] }>({ url: address })).documents).toHaveLength(2);
});

test("each applicant uploads their own documents", async () => {
  const { application, done } = await openStep("document-upload", { as: "retail", given: { requirements: { noOfCoApplicants: 1 } } });
  const [first, second] = application.applicants.map(({ applicantId }) => applicantId);
  // Both applicants have an input with this label, in the order of the applicants.
  const slips = await screen.findAllByLabelText("Salary Slips");
  // The co-applicant's name is entered last.
  act(() => void Object.assign(application.applicants[1]!, { firstName: "Ravi", lastName: "Menon" }));
  // `papersHeading` takes the name from the application on each render, so a name entered after
  // the documents were read still shows up.
  expect(screen.getByRole("heading", { name: "Ravi Menon: Proof of Identity" })).toBeVisible();
  await userEvent.upload(slips[0]!, file("asha.png"));
  await press("Save and Continue");
  // The co-applicant's salary slip and passport are missing.
  expect(screen.getAllByText("No file selected. Please select a file to upload")).toHaveLength(2);
  await userEvent.upload(slips[1]!, file("ravi.png"));
  await userEvent.upload(screen.getAllByLabelText("Passport")[1]!, file("passport.png"));
  await press("Save and Continue");
  await waitFor(() => expect(done).toHaveBeenCalledOnce());
  const { documents } = await baseService.fetch<{ documents: { applicantId: string; documentName: string }[] }>({
    url: `submissions/${application.submissionId}/documents`,
  });
  // Files are sent at the same time and can be stored in any order, so both sides are compared in
  // sorted order.
  expect(documents.map(({ applicantId, documentName }) => [documentName, applicantId]).sort()).toEqual([
    ["asha.png", first],
    ["passport.png", second],
    ["ravi.png", second],
  ]);
});

test("a chosen file is kept when a co-applicant is added or removed, even if the list of documents can only be read at the second try", async () => {
  const { application } = await openStages(["requirements", "document-upload", "review"], { as: "retail", product: "PGSAV1" });
  await press("Continue");
  await attach("Bank Statements", file("2025.png"));
  await userEvent.type(screen.getByRole("textbox", { name: "Remarks" }), "June");
  await press("Back");
  await pick("Joint");
  const address = `submissions/${application.submissionId}/documents`;
  // The first read of the stored documents fails, and the unsent file has to survive until the
  // second one succeeds.
  bank.fail(`GET ${address}`);
  await press("Continue");
  await press("Try again");
  expect(await screen.findAllByLabelText("Bank Statements")).toHaveLength(2);
  // The file returns only to the applicant it was chosen for, since `withUnsent` matches the
  // applicant, the category and the type.
  expect(screen.getAllByText("2025.png")).toHaveLength(1);
  await userEvent.upload(screen.getAllByLabelText("Bank Statements")[1]!, file("ravi.png"));
  await press("Back");
  await pick("Individual");
  await press("Continue");
  expect(await screen.findAllByLabelText("Bank Statements")).toHaveLength(1);
  // `withUnsent` goes through the new list only, so the files of an applicant who is gone are
  // dropped with them.
  expect(screen.queryByText("ravi.png")).toBeNull();
  // The same entry is carried over, along with its remarks.
  expect(screen.getByRole("textbox", { name: "Remarks" })).toHaveValue("June");
  await press("Save and Continue");
  // Moving between the stages sent nothing. Only the final save uploads 2025.png.
  await waitFor(() => expect(bank.sent("POST contents")).toHaveLength(1));
});
