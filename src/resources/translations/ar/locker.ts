/**
 * Provides the Arabic texts for requesting a safe-deposit locker and cancelling that request.
 * Success here means only that the request reached the branch: the sentence adds that allocation
 * depends on availability, then gives {requestID} and the contact address in {roEmailID}.
 * Submitting and cancelling each have their own success and failure text.
 */
export const translations = () => ({
  "locker-request": {
    title: "طلب خزانة أمانات",
    state: "الولاية",
    city: "المدينة",
    branchcode: "رمز الفرع",
    branchname: "اسم الفرع",
    branchemail: "البريد الإلكتروني للفرع",
    branchaddress: "عنوان الفرع",
    requestforlocker: "طلب خزانة أمانات",
    requestsubmittedsuccess:
      "أُرسل طلبك إلى الفرع. رقم طلب خزانة الأمانات هو {requestID}. يخضع تخصيص الخزانة لتوفرها. يمكنك التواصل مع الفرع عبر {roEmailID}",
    requestsubmittedfailed: "تعذّر إرسال طلبك إلى الفرع",
    allreadyapplied: "سبق أن طلبت خدمة خزانة الأمانات",
    none: "لا يوجد طلب لخزانة أمانات.",
    requestNumber: "رقم طلب خزانة الأمانات",
    dateofrequest: "تاريخ الطلب",
    cancelrequest: "إلغاء الطلب",
    cancelQuestion: "هل تريد إلغاء طلبك لخزانة أمانات؟",
    requestcancelsuccess: "أُلغي طلبك",
    requestcancelfailed: "تعذّر إلغاء طلبك",
    selectbranch: "اختر الفرع من فضلك",
  },
});
