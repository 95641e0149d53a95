import { nls } from "@/extensions/components/digisign/digital-signature-enroll.texts";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchSignDetails } from "../certificate";

/** What the user's hardware key tells of its certificate. */
interface DigitalKey {
  customer: string;
  serialNumber: string;
}

const getLinks = () => baseService.fetchJSON<DigitalKey>({ url: "DigiSignResponse" });

const updateSignEnroll = (key: DigitalKey): Promise<Answer> =>
  baseService.add({ url: "digisign/enroll", version: "cz/v1", data: JSON.stringify(key) });

export type DigitalSignatureEnrol = ReturnType<typeof digitalSignatureEnrol>;

export const digitalSignatureEnrol = ({ dashboard }: ComponentParams) =>
  viewModel({
    custid: dashboard.userData.userProfile?.partyId,
    details: reading(fetchSignDetails),
    key: reading(getLinks),

    opened() {
      dashboard.headerName = nls.heading;
      this.details.read();
      this.key.read();
    },
    verify() {
      return dashboard.loadComponent("review-digital-signature-enrol", {}, this);
    },
    enroll() {
      return updateSignEnroll(this.key.value!);
    },
  });
