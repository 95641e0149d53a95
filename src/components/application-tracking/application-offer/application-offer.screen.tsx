import { Group } from "@mantine/core";
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { AgreementField } from "@/framework/elements/api/fields/agreement-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import { openFile } from "../application-documents/model";
import type { Tracked } from "../tracked";
import { decide, fetchOffer, type OfferDecision } from "./model";
import { nls } from "./texts";

const applicationOffer = ({ rootModel: tracked }: ComponentParams<object, Tracked>) => {
  let stop = () => {};
  const vm = viewModel({
    tracked,
    offer: reading(() => fetchOffer(tracked)),
    read: "",
    readByOthers: "",
    /** The decision that the applicant has made on this page. */
    said: null as OfferDecision | null,
    /** True while a decision is being sent and the offer is read again after it. */
    deciding: false,
    /** Reads the offer whenever the application's status changes. The bank may have made it after the applicant sent documents. */
    opened() {
      stop = reaction(
        () => tracked.status,
        () => vm.deciding || vm.offer.read(),
      );
    },
    closed: () => stop(),
    /** Sends the decision. The offer is then read again, as another decision may have been sent from another window. */
    async decide(decision: OfferDecision) {
      this.deciding = true;
      try {
        if (await decide(decision, tracked)) this.said = decision;
        await this.offer.read();
        await tracked.renew();
      } finally {
        this.deciding = false;
      }
    },
  });
  return vm;
};

/** The bank's offer, which the primary applicant accepts or rejects. */
export default screen(
  applicationOffer,
  (vm) => (
    <Loaded reading={vm.offer}>
      {({ documents, decision }) =>
        documents.length || decision ? (
          <>
            <Group mb="md">
              {documents.map(({ id, name }) => (
                <CallButton key={id} data-printed variant="default" onClick={() => openFile(id, primaryOf(vm.tracked), vm.tracked)}>
                  {name}
                </CallButton>
              ))}
            </Group>
            {vm.said || decision ? (
              <p role="status">{vm.said ? nls.decidedNow[vm.said] : nls.decided[decision!]}</p>
            ) : (
              isAwaited(vm.tracked) && (vm.tracked.isPrimary ? <Answer vm={vm} /> : <p>{nls.onlyPrimary}</p>)
            )}
          </>
        ) : (
          <p>{nls.noOffer}</p>
        )
      }
    </Loaded>
  ),
  { reads: "offer" },
);

/**
 * True if the offer can still be accepted or rejected. If the bank lists pending actions, they decide, as the history may not contain an
 * earlier decision.
 */
const isAwaited = ({ settings, pendingActions }: Tracked) => !settings.actions || !!pendingActions?.includes("OfferDocuments");

const primaryOf = ({ summary: { coApplicants = [] } }: Tracked) =>
  coApplicants.find(({ applicantRelationshipType }) => applicantRelationshipType === "APPLICANT");

const Answer = observer(({ vm }: { vm: ReturnType<typeof applicationOffer> }) => {
  const { firstName, lastName } = useDashboard().userData.userProfile!;
  const documents = vm.offer.value!.documents.map(({ id }) => id).join();
  return (
    <FormPage
      submit={nls.accept}
      onSubmit={() => vm.decide("ACCEPTED")}
      onCancel={null}
      more={<ConfirmAction size="md" label={nls.reject} final question={nls.rejectOffer} onClick={() => vm.decide("REJECTED")} />}
    >
      <FormSection>
        <AgreementField
          label={lastName ? format(nls.tnc1, { firstName, lastName }) : format(nls.tnc3, { firstName })}
          to={documents}
          {...field(vm, "read")}
        />
        {vm.tracked.noOfApplicants > 1 && <AgreementField label={nls.tnc2} to={documents} {...field(vm, "readByOthers")} />}
      </FormSection>
    </FormPage>
  );
});
