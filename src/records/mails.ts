import type { Identifier } from "@/records/values";

/** What a message is to one of its sides. */
export interface MailSide {
  userId: string;
  username: string;
  /** On the side of the bank's staff: the group that writes or is written to. */
  userGroupName?: string;
  /** From or to. */
  msgFlag: "F" | "T";
  /** Unread, read, deleted for good. */
  status: "U" | "R" | "PD";
  /** Whether it lies among the user's deleted mails. */
  deleteStatus: boolean;
}

/** A mail (M) or an alert (A). */
export interface MailMessage {
  messageId: Identifier;
  messageType: "M" | "A";
  subject: string;
  messageBody: string;
  creationDate: string;
  subjectId?: string;
  contentDTO?: readonly MailAttachment[];
  /** The mail that this one answers. */
  linkedParent?: Pick<MailMessage, "subject" | "messageBody">;
  messageUserMappings?: readonly MailSide[];
}

/** A file that travels with a mail. */
interface MailAttachment {
  contentId: Identifier;
  title: string;
  mimeType?: string;
}

/** Which mails one of the staff's groups receives. */
export interface MailSubjectMapping {
  /** None while it is new. */
  mappingId?: string;
  mappingCode: string;
  mappingDescription: string;
  groupId: string;
  /** By their ids. */
  subjects: string[];
}
