/*
 * Shows a debtor's details and leads on to requesting money, editing, or adding another account.
 * The photo is the one thing changed on the spot: choosing a file or pressing the button to remove
 * it goes through `setPhoto`, which stores the whole debtor with the new picture. After that the
 * debtor is read again, which brings the new state to the page.
 */
import { Group } from "@mantine/core";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { clickGuard } from "@/framework/elements/api/calls/click-guard";
import { finishChange } from "@/framework/elements/api/calls/finish-change";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { Portrait } from "@/framework/elements/api/people/portrait";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { uploadPayeeImage } from "@/records/payees";
import { nls as generic } from "@/resources/nls/generic";
import { nls as debtorTexts } from "../debtor.texts";
import { nls as list } from "../debtor-group-list/texts";
import { type Debtor, editDebtor, fetchDebtor } from "../debtors";
import { nls } from "./texts";

const { debtors: labels } = debtorTexts;

/** Shows a debtor, whose photo can be changed here. */
export default screen(
  ({ params, dashboard }: ComponentParams<{ debtorId: string }>) => {
    // The callbacks below refer to this constant. That works because they run only after it has
    // been assigned.
    const vm = viewModel({
      debtor: reading(() => fetchDebtor(params.debtorId)),
      // Stores a new photo, or removes the present one if no file is given. The file input calls
      // this only when a file has been chosen, since an empty choice would otherwise count as a
      // removal.
      async setPhoto(debtor: Debtor, file?: File) {
        // The ID is passed separately, and the old picture is taken out so that it can't be sent
        // along. The remaining fields are sent unchanged with the new picture.
        const { id, contentId, ...fields } = debtor;
        // Decided from the debtor as it was before the change: a file for a debtor without a photo
        // is an "UPLOAD", and for one with a photo an "EDIT". The result is a key of
        // `nls.imageMessage`.
        const did = !file ? "REMOVE" : contentId ? "EDIT" : "UPLOAD";
        // The upload comes first because the change needs its result. If it fails, the debtor
        // isn't changed. Without a file, `contentId` is undefined, which is how a photo is
        // removed.
        const answer = await editDebtor(id, { ...fields, contentId: file && (await uploadPayeeImage(file)) });
        // What follows the change is left to a callback, so the message and the new reading depend
        // on how `finishChange` treats the answer.
        await finishChange(dashboard, answer, labels.confirmEditDebtor, () => {
          // The word for what was done is put into the text, as in "Debtor Photo Uploaded
          // Successfully".
          showMessages(null, [format(nls.uploadSuccess, { message: nls.imageMessage[did] })], "SUCCESS");
          return vm.debtor.read();
        });
      },
    });
    return vm;
  },
  (vm) => (
    <Loaded reading={vm.debtor}>
      {(debtor) => (
        <>
          <PageSection heading={debtor.nickName} aside={<Portrait name={debtor.debtorName} picture={debtor.contentId} size="lg" />}>
            <Rows
              rows={[
                { label: labels.debtorName, value: debtor.debtorName },
                { label: labels.debtorIban, value: debtor.iban },
                { label: labels.accountName, value: debtor.accountName },
                { label: labels.bankBICCode, value: debtor.bankCode },
              ]}
            />
            <FileInput
              label={labels.photo}
              types={["jpg", "jpeg", "png", "gif"]}
              maxSize={MB}
              value={[]}
              onChange={([file]) => file && vm.setPhoto(debtor, file)}
            />
            {debtor.contentId && (
              <CallButton variant="subtle" onClick={() => vm.setPhoto(debtor)} {...clickGuard}>
                {nls.removePhoto}
              </CallButton>
            )}
          </PageSection>
          <Group mt="lg">
            <ScreenButton to="debtor-money-request" params={{ debtorId: debtor.id }}>
              {list.debtors.labels.requestmoney}
            </ScreenButton>
            <ScreenButton variant="default" to="debtor" params={{ debtor }}>
              {generic.common.edit}
            </ScreenButton>
            <ScreenButton variant="default" to="add-new-relationship" params={{ of: debtor }}>
              {labels.addnewRelationShip}
            </ScreenButton>
            <BackButton size="sm" />
          </Group>
        </>
      )}
    </Loaded>
  ),
  { heading: nls.details, reads: "debtor" },
);
