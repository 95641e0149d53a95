/*
 * Exchanges complaints with the bank, all under one version of its service. The broad code of a
 * chosen nature leads to its subjects, and a complaint is registered with both codes. The list for
 * an account then supplies the reference numbers by which single complaints are read or closed.
 */
import type { Answer } from "@/base-models/request";
import { baseService, fetchOnlyList } from "@/base-models/service-base";
import type { Complaint, RegisteredComplaint } from "@/records/complaints";

const version = "cz/v1";

export const fetchNatures = (): Promise<{ broadcodeId: string; description: string }[]> =>
  fetchOnlyList({ url: "registercomplaint/natureofcomplaint", version });

export const fetchSubjectDetail = (broadcodeId: string): Promise<{ subjectId: string; description: string }[]> =>
  fetchOnlyList({ url: "registercomplaint/natureofcomplaint/{broadcodeId}", version }, { broadcodeId });

/**
 * The key combines account and subject, so complaints about two subjects of one account count as
 * different, while a changed description alone gives the same key.
 */
export const createComplaintDetail = (complaint: Complaint): Promise<Answer<{ complaintRefNO?: string }>> =>
  baseService.add({ url: "registercomplaint", version, dedupeKey: [complaint.accountNo, complaint.subjectId], body: complaint });

export const fetchComplaint = (accountNo: string): Promise<RegisteredComplaint[]> =>
  fetchOnlyList({ url: "registercomplaint/{accountNo}", version }, { accountNo });

/**
 * The reference number is enough to find a complaint; the account isn't needed.
 */
export const fetchComplaintDetails = (complaintRefNO: string): Promise<RegisteredComplaint> =>
  baseService.fetch({ url: "registercomplaint/details/{complaintRefNO}", version }, { complaintRefNO });

/** Closes a complaint. The bank does so in response to a GET request. */
export const closeComplaint = (complaintRefNO: string): Promise<Answer> =>
  baseService.fetch({ url: "registercomplaint/close/{complaintRefNO}", version }, { complaintRefNO });
