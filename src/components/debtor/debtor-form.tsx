/*
 * Builds the form used to add a debtor, to add another account for one, or to change one. The
 * parameters become initial values, the entered values become a request, and the request is what
 * the rows describe and `send` passes on. An ID runs through all of these steps and decides
 * between changing and adding. Pictures are uploaded while the request is made, so later steps
 * deal only with the ID of a stored picture.
 */
import { StoredPicture } from "@/framework/elements/api/display/stored-picture";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import type { Bank } from "@/records/banks";
import { isIban } from "@/records/iban";
import { uploadPayeeImage } from "@/records/payees";
import { nls as messages } from "@/resources/nls/messages-payments";
import { nls } from "./debtor.texts";
import { addDebtor, type Debtor, type DebtorFields, editDebtor, fetchDebtor, oneDebtor } from "./debtors";

const { debtors: labels } = nls;

interface Params {
  /**
   * The debtor to change. It takes precedence over `of`, whose names it replaces in the initial
   * values.
   */
  debtor?: Debtor;
  /** The existing debtor for whom another account is added. */
  of?: Debtor;
}

/** The request. An existing debtor has an ID. A request to delete one contains only that. */
interface Request extends DebtorFields {
  /**
   * Its presence makes `send` change a debtor instead of adding one.
   */
  id?: string;
}

/**
 * Gives each text field a defined value, even if the form is opened without parameters.
 */
const blank: DebtorFields = { debtorName: "", iban: "", accountName: "", bankCode: "", nickName: "" };

/** Creates the form for a new debtor, or for changes to an existing one. */
export const debtorForm = (transactionName: string, banner?: string) =>
  flow({
    transactionName,
    banner,
    // Gives a function only for an existing debtor, which is then fetched by its ID instead of
    // relying on the copy in the parameters. A new debtor has nothing to read.
    read: ({ debtor }: Params) => debtor && (async () => ({ debtor: await fetchDebtor(debtor.id) })),
    // The order matters, since later entries win: blanks first, then the names from `of`, then all
    // fields of `debtor`. `contentId` has to follow `debtor`, because it replaces the identifier
    // object with its plain value. From `of` only the two names are taken, not the ID, so the
    // request adds a new record.
    initialValues: ({ debtor, of }: Params) => ({
      id: debtor?.id,
      ...blank,
      debtorName: of?.debtorName ?? "",
      accountName: of?.accountName ?? "",
      ...debtor,
      contentId: debtor?.contentId?.value,
      bank: null as Bank | null,
      photo: [] as File[],
    }),
    // There is an endpoint only for a debtor that exists already; without an ID this is undefined.
    endpoint: ({ id }) => id && [oneDebtor, { id }],
    // The IBAN is checked in its plain form, so it may be typed with spaces or in lower case.
    fields: (entered) => (
      <FormSection>
        <TextField
          label={labels.debtorName}
          required={messages.payeeAccDomesticSepa.debtorname}
          maxLength={70}
          {...field(entered, "debtorName")}
        />
        <TextField
          label={labels.debtorIban}
          required={messages.payeeAccDomesticSepa.debtoraccnumber}
          maxLength={34}
          autoCapitalize="characters"
          spellCheck={false}
          rule={(iban) => !isIban(plain(iban)) && labels.invalidIban}
          {...field(entered, "iban")}
        />
        <TextField label={labels.accountName} required maxLength={70} {...field(entered, "accountName")} />
        <BankCode network="BIC" label={labels.bankBICCode} required {...field(entered, "bankCode")} bank={field(entered, "bank")} />
        <TextField label={labels.nickname} required maxLength={20} {...field(entered, "nickName")} />
        <FileInput
          label={labels.photo}
          types={["jpg", "jpeg", "png", "gif"]}
          maxSize={MB}
          kept={entered.contentId}
          {...field(entered, "photo")}
        />
      </FormSection>
    ),
    // Leaves out `photo` and `bank`, which only the form needs, and sends the IBAN in plain form:
    // "de89 3704" becomes "DE893704". A new photo replaces the stored one; without one, the
    // existing `contentId` is kept.
    request: async ({ photo, bank: _, iban, ...entered }): Promise<Request> => ({
      ...entered,
      iban: plain(iban),
      contentId: photo[0] ? await uploadPayeeImage(photo[0]) : entered.contentId,
    }),
    // Fetches the stored debtor in the shape of a request, with `contentId` as a plain value, so
    // that it can be described by the same rows. A new debtor has no earlier state.
    async before({ id }) {
      if (!id) return undefined;
      const { contentId, ...debtor } = await fetchDebtor(id);
      return { ...debtor, contentId: contentId?.value };
    },
    // Without a photo the last value is undefined or empty, and no picture is created.
    rows: ({ debtorName, iban, accountName, bankCode, nickName, contentId }) => [
      { label: labels.debtorName, value: debtorName },
      { label: labels.debtorIban, value: iban },
      { label: labels.accountName, value: accountName },
      { label: labels.bankBICCode, value: bankCode },
      { label: labels.nickname, value: nickName },
      { label: labels.photo, value: contentId && <StoredPicture id={contentId} name={debtorName} /> },
    ],
    // Names the fields one by one, because the request may hold more: the initial values include
    // everything that `debtor` has. The ID goes separately and isn't part of the fields.
    send: ({ id, debtorName, iban, accountName, bankCode, nickName, contentId }) => {
      const debtor = { debtorName, iban, accountName, bankCode, nickName, contentId };
      return id ? editDebtor(id, debtor) : addDebtor(debtor);
    },
    confirmation: {
      actions: [{ label: labels.managedebtor_header, opens: "debtor-group-list" }],
    },
  });

/** Removes the spaces from an IBAN, which is often written in groups of four characters. */
const plain = (iban: string) => iban.replace(/\s/g, "").toUpperCase();
