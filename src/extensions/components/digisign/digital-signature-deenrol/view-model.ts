/*
 * Reads the certificate, opens the review screen and sends the removal request, with one view
 * model serving both screens.
 */
import { reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { type ComponentParams, viewModel } from "@/framework/screen";
import { fetchSignDetails } from "../certificate";

const deenrol = (idUser: string): Promise<Answer> => baseService.patch({ url: "digisign/deEnroll", version: "cz/v1", body: { idUser } });

export type DigitalSignatureDeenrol = ReturnType<typeof digitalSignatureDeenrol>;

export const digitalSignatureDeenrol = ({ dashboard }: ComponentParams) =>
  viewModel({
    details: reading(() => fetchSignDetails()),

    // Passing this lets the review screen use the details already read.
    verify() {
      return dashboard.loadComponent("review-digital-signature-deenrol", {}, this);
    },
    // Needs loaded details, as the user id comes from them.
    signdeEnroll() {
      return deenrol(this.details.value!.idUser);
    },
  });
