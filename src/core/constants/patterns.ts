/** E-mail addresses. */
export const EMAIL_REGEX =
  /^[a-zA-Z0-9]+([_\\.-][a-zA-Z0-9]+)*@[a-zA-Z0-9](-?[a-zA-Z0-9]){1,50}(\.[a-zA-Z0-9]{2,50}){1,3}$/i

/** E-mail address of a contract's party: the domain's ending may be one character. */
export const EMAIL_REGEX1 =
  /^[a-zA-Z0-9]+([_\\.-][a-zA-Z0-9]+)*@[a-zA-Z0-9](-?[a-zA-Z0-9]){1,50}(\.[a-zA-Z0-9]{1,50}){1,3}$/i

/** A new password: an upper-case and a lower-case letter, a digit and a punctuation character, on one line. */
export const PASS_REGEX = /^(?=.*[A-Z])(?=.*[a-z])(?=.*[0-9])(?=.*[!-/:-@[-`{-~]).+$/

/** Phone and fax numbers. */
export const NUMBER_REGEX = /^[0-9]*$/

/** Numbers of identity papers and bank accounts. */
export const NUMBER_PAPER =
  /^[a-zA-Z0-9\-/áàạảãâấầậẩẫăắằặẳẵÁÀẠẢÃÂẤẦẬẨẪĂẮẰẶẲẴéèẹẻẽêếềệểễÉÈẸẺẼÊẾỀỆỂỄóòọỏõôốồộổỗơớờợởỡÓÒỌỎÕÔỐỒỘỔỖƠỚỜỢỞỠúùụủũưứừựửữÚÙỤỦŨƯỨỪỰỬỮíìịỉĩÍÌỊỈĨđĐýỳỵỷỹÝỲỴỶỸ]*$/

/** Most bytes that a customer's attachments may have together. */
export const MAX_FILE_SIZE = 10240000

/** Endings of picture files, in lower case. */
export const ImageExtentionList: readonly string[] = ['png', 'jpg', 'jpeg', 'gif', 'bmp']
