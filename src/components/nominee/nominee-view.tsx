/*
 * Shows the nominee of one account and, where `iseditable` is set, offers to change or delete that
 * nominee. `opened` starts the reading with the selected account's number, and `Loaded` passes its
 * result to the render function, which turns it into rows. Modify hands the nominee already read
 * to the edit screen, while deletion asks `question` first and then leads back to the list that
 * `listWith` picks for the account's type and module.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { RowSections } from "@/framework/elements/api/display/row-sections";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, type Screen, screen, viewModel } from "@/framework/screen";
import { fetchNomineeCodes } from "@/records/nominees";
import type { NomineeChoice } from "./add-edit-nominee/add-edit-nominee.flow";
import { nls } from "./add-edit-nominee.texts";
import { deleteNominee, readNominee } from "./model";
import { nomineeRows } from "./nominee";
import { nls as texts } from "./read-nominee/texts";
import { listWith, toNominees } from "./to-nominees";

interface Params extends NomineeChoice {
  /** True if the nominee can be changed. Nominees of joint accounts can only be viewed. */
  iseditable?: boolean;
}

/**
 * Creates the page for the nominee of an account, who can be changed or deleted there. `question` returns the question that is asked before
 * the nominee is deleted.
 */
export const nomineeView = (question: (name: string) => string): Screen<Params> =>
  screen(
    ({ params }: ComponentParams<Params>) =>
      viewModel({
        params,
        known: reading(async (accountId: string) => {
          // The two requests don't depend on each other, so they run at the same time. If either
          // fails, the whole reading fails, and no nominee appears without the codes that label
          // the rows.
          const [nominee, codes] = await Promise.all([readNominee(accountId), fetchNomineeCodes()]);
          return { nominee, codes };
        }),
        opened() {
          // The screen must be opened with `selectedAccountId`, as its value is read here without
          // a check.
          this.known.read(params.selectedAccountId!.value);
        },
      }),
    ({ params, known }) => (
      <Loaded reading={known}>
        {({ nominee, codes }) => {
          // The same rows serve the page and the details in the confirmation after a deletion.
          const rows = nomineeRows(nominee, codes, texts.minor);
          // If `iseditable` is left out, it is undefined and both buttons are missing, as for
          // `false`.
          const { iseditable, selectedAccountId, selectedAccountType, selectedAccountModule } = params;
          return (
            <>
              <RowSections rows={rows} />
              {iseditable && (
                <Group>
                  <ScreenButton
                    to="add-edit-nominee"
                    params={{ nomineeDTO: { data: nominee }, iseditable: true, selectedAccountType, selectedAccountModule }}
                  >
                    {texts.modify}
                  </ScreenButton>
                  <ConfirmAction
                    label={nls.headers.delete}
                    title={texts.deleteTitle}
                    final
                    question={question(nominee.name)}
                    transactionName={nls.headers.delete}
                    confirmation={{
                      successMessage: { AUTO_AUTH: nls.success.delete },
                      confirmScreenDetails: rows,
                      actions: [toNominees(listWith(selectedAccountType, selectedAccountModule))],
                    }}
                    onClick={() => deleteNominee(selectedAccountId!.value)}
                  />
                </Group>
              )}
            </>
          );
        }}
      </Loaded>
    ),
    { heading: nls.headers.view },
  );
