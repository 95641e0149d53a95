/*
 * Reads the bank's details and the hardware key, then carries both through the review to the
 * enrolment call. Both screens work on the same view model, so the key shown for review is the one
 * enrolled.
 */
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import type { SigningCertificate } from "@/records/certificates";
import { fetchSignDetails } from "../certificate";
import { type DigitalKey, readKey } from "../signing-key";

/**
 * Picks the two fields by name, so that nothing else the key's program returns reaches the bank.
 */
const enrol = ({ customer, serialNumber }: DigitalKey): Promise<Answer> =>
  baseService.add({ url: "digisign/enroll", version: "cz/v1", body: { customer, serialNumber } });

export type DigitalSignatureEnrol = ReturnType<typeof digitalSignatureEnrol>;

export const digitalSignatureEnrol = ({ dashboard }: ComponentParams) =>
  viewModel({
    userId: dashboard.userData.userProfile?.userName,
    /** Empty if it can't be read: before the first enrolment, the bank may not have a certificate of the user. */
    details: reading(() => unlessFailed((): Promise<Partial<SigningCertificate>> => fetchSignDetails({ showMessage: false }), {})),
    key: reading(readKey),

    // Hands this view model to the review screen, which doesn't read the key again.
    verify() {
      return dashboard.loadComponent("review-digital-signature-enrol", {}, this);
    },
    // Requires a key that has been read.
    enroll() {
      return enrol(this.key.value!);
    },
  });
