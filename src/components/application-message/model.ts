/*
 * Searches, reads, creates and updates messages on the bank's server. A single message is read by
 * language and code, but its update has only the code in the URL and the language in the body.
 */
import { enumeration } from "@/base-models/calls/enumeration";
import { emptyToNull } from "@/base-models/left-out";
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList, fetchOnlyRecord } from "@/base-models/service-base";
import type { ApplicationMessage } from "@/records/application-messages";

export const fetchLocales = () => enumeration("locale");

/** Members that the bank maintains itself. They are sent as null unless the message contains them. */
const kept = {
  factoryShipped: null,
  createdBy: null,
  creationDate: null,
  lastUpdatedBy: null,
  lastUpdatedDate: null,
  version: null,
  entityStatus: null,
  recordStatus: null,
  generatedPackageId: null,
  configPackageId: null,
  auditSequence: null,
};

export interface MessageCriteria {
  locale: string;
  code: string;
}

/**
 * The server's parameter for the language is spelled `appMsglocale`, unlike the member of the
 * criteria.
 */
export const searchMessages = ({ locale, code }: MessageCriteria): Promise<readonly ApplicationMessage[]> =>
  fetchOnlyList({
    url: "applicationMessages",
    query: { appMsglocale: locale, code },
  });

export const readMessage = ({ locale, code }: MessageCriteria): Promise<ApplicationMessage> =>
  fetchOnlyRecord({ url: "applicationMessages/{locale}/{code}" }, { locale, code });

/**
 * The message follows `kept`, so its own members replace the nulls. One with `version: 3` is sent
 * with 3, one without a version with null. The same holds for `updateMessage`.
 */
export const createMessage = (message: ApplicationMessage): Promise<Answer> =>
  baseService.add({ url: "applicationMessages", body: emptyToNull({ ...kept, ...message }) });

export const oneMessage = { url: "applicationMessages/{code}" } as const;

export const updateMessage = (message: ApplicationMessage): Promise<Answer> =>
  baseService.update({ ...oneMessage, body: emptyToNull({ ...kept, ...message }) }, { code: message.code });
