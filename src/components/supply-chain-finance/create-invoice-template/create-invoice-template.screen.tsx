/*
 * Lets the user pick a saved template and hands its invoices to the model of the screen that
 * opened this one. If nothing has been entered there, `choose` passes them on at once. Otherwise
 * it stores them in `kept`, which makes the question appear, and the user's answer decides which
 * flag goes along with them.
 */
import { Button, Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { Modal } from "@/framework/elements/api/display/modal";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { NewInvoice } from "@/records/supply-chain";
import { fetchTemplates, type InvoiceTemplate } from "../multiple-invoice-creation/templates";
import { templates as nls } from "../multiple-invoice-creation/texts";

interface Opener {
  /**
   * Only the length matters here: an empty list means that a template can be taken without asking.
   */
  begun: readonly unknown[];
  take(invoices: readonly NewInvoice[], clearData: boolean): void;
}

interface Row extends InvoiceTemplate {
  noOfInvoices: number;
}

const invoiceTemplates = ({ rootModel }: ComponentParams<object, Opener>) =>
  viewModel({
    templates: reading(
      async (): Promise<readonly Row[]> => (await fetchTemplates()).map((one) => ({ ...one, noOfInvoices: one.invoiceList.length })),
    ),
    /** The invoices of the chosen template, while the user is asked whether they replace those that were entered. Null otherwise. */
    kept: null as readonly NewInvoice[] | null,
    choose({ invoiceList }: Row) {
      // With two invoices begun, the template's list goes to `kept` and the question opens; with
      // none, `take` is called right away with `clearData` set. A template without invoices also
      // leads to the question, as an empty array is truthy.
      if (rootModel.begun.length) this.kept = invoiceList;
      else rootModel.take(invoiceList, true);
    },
    answer: (invoices: readonly NewInvoice[], clearData: boolean) => rootModel.take(invoices, clearData),
  });

/** Lists the saved templates. The user chooses one to fill in new invoices. */
export default screen(
  invoiceTemplates,
  (vm, dashboard) => {
    const close = () => {
      vm.kept = null;
    };
    // Makes the click handler for an answer. Yes and No both pass on the template's invoices and
    // differ only in `clearData`, whereas cancelling calls nothing on the opener.
    const answer = (clearData: boolean) => () => {
      // Read before `close`, which sets `kept` to null. It can't be null here, as the buttons are
      // shown only while it is set.
      const invoices = vm.kept!;
      close();
      vm.answer(invoices, clearData);
    };
    return (
      <>
        <SearchBox<Row> rows={vm.templates} searchFields={["templateId"]} searchBy={nls.templateName} prompt={nls.templateName}>
          {(rows) => (
            <Table<Row>
              label={nls.templates}
              rows={rows}
              columns={[
                { key: "templateId", label: nls.templateName },
                { key: "noOfInvoices", label: nls.count },
                { key: "createdBy", label: nls.createdBy },
                { key: "lastUpdated", label: nls.lastUpdated },
              ]}
              onOpen={vm.choose}
            />
          )}
        </SearchBox>
        <Button mt="md" size="md" variant="default" onClick={() => dashboard.switchModule("supply-chain-finance")}>
          {nls.cancel}
        </Button>
        {vm.kept && (
          <Modal title={nls.savedInvoices} size="sm" onClose={close}>
            {nls.question.split("<br>").map((line) => (
              <p key={line}>{line}</p>
            ))}
            <Group justify="end">
              <Button variant="subtle" onClick={close}>
                {nls.cancel}
              </Button>
              <Button variant="default" onClick={answer(false)} data-autofocus>
                {nls.no}
              </Button>
              <Button onClick={answer(true)} {...clickGuard}>
                {nls.yes}
              </Button>
            </Group>
          </Modal>
        )}
      </>
    );
  },
  { reads: "templates" },
);
