import { nls } from "@/extensions/components/digisign/digital-signature-enroll.texts";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { reading } from "@/framework/elements/api/calls/reading";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchSignDetails } from "../certificate";

const updateSigndeEnroll = (idUser: string): Promise<Answer> =>
  baseService.patch({ url: "digisign/deEnroll", version: "cz/v1", data: JSON.stringify({ idUser }) });

export type DigitalSignatureDeenrol = ReturnType<typeof digitalSignatureDeenrol>;

export const digitalSignatureDeenrol = ({ dashboard }: ComponentParams) =>
  viewModel({
    details: reading(fetchSignDetails),

    opened() {
      dashboard.headerName = nls.heading3;
      this.details.read();
    },
    verify() {
      return dashboard.loadComponent("review-digital-signature-deenrol", {}, this);
    },
    signdeEnroll() {
      return updateSigndeEnroll(this.details.value!.idUser);
    },
  });
