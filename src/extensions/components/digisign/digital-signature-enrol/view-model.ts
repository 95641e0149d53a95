import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchSignDetails } from "../certificate";
import { type DigitalKey, readKey } from "../signing-key";

const updateSignEnroll = ({ customer, serialNumber }: DigitalKey): Promise<Answer> =>
  baseService.add({ url: "digisign/enroll", version: "cz/v1", body: { customer, serialNumber } });

export type DigitalSignatureEnrol = ReturnType<typeof digitalSignatureEnrol>;

export const digitalSignatureEnrol = ({ dashboard }: ComponentParams) =>
  viewModel({
    userId: dashboard.userData.userProfile?.userName,
    details: reading(fetchSignDetails),
    key: reading(readKey),

    verify() {
      return dashboard.loadComponent("review-digital-signature-enrol", {}, this);
    },
    enroll() {
      return updateSignEnroll(this.key.value!);
    },
  });
