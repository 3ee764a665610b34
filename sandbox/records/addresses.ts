/**
 * The country's provinces, districts and wards in both schemes: the old one with districts, the new one without.
 * The provinces are real, and so are the districts of the largest cities; the rest carries typical names.
 */
type Place = {
  /**
   * Unique over all kinds of places, because each kind has its own range: old provinces from 1,
   * new ones from 101, districts from 1010, old wards from 10100 and new wards from 101000.
   */
  id: number
  name: string
  code: string
  areaCode: string
  isNew: boolean
  cityId?: number
  districtId?: number
}

/**
 * The position sets the id, and the ids of districts and wards build on it. A name inserted in the
 * middle therefore renumbers everything after it.
 */
const OLD_PROVINCES =
  'Hà Nội,Thành phố Hồ Chí Minh,Đà Nẵng,Hải Phòng,Cần Thơ,An Giang,Bà Rịa - Vũng Tàu,Bắc Giang,Bắc Kạn,Bạc Liêu,' +
  'Bắc Ninh,Bến Tre,Bình Định,Bình Dương,Bình Phước,Bình Thuận,Cà Mau,Cao Bằng,Đắk Lắk,Đắk Nông,Điện Biên,Đồng Nai,' +
  'Đồng Tháp,Gia Lai,Hà Giang,Hà Nam,Hà Tĩnh,Hải Dương,Hậu Giang,Hòa Bình,Hưng Yên,Khánh Hòa,Kiên Giang,Kon Tum,' +
  'Lai Châu,Lâm Đồng,Lạng Sơn,Lào Cai,Long An,Nam Định,Nghệ An,Ninh Bình,Ninh Thuận,Phú Thọ,Phú Yên,Quảng Bình,' +
  'Quảng Nam,Quảng Ngãi,Quảng Ninh,Quảng Trị,Sóc Trăng,Sơn La,Tây Ninh,Thái Bình,Thái Nguyên,Thanh Hóa,' +
  'Thừa Thiên Huế,Tiền Giang,Trà Vinh,Tuyên Quang,Vĩnh Long,Vĩnh Phúc,Yên Bái'

const NEW_PROVINCES =
  'Hà Nội,Thành phố Hồ Chí Minh,Đà Nẵng,Hải Phòng,Cần Thơ,Huế,An Giang,Bắc Ninh,Cà Mau,Cao Bằng,Đắk Lắk,Điện Biên,' +
  'Đồng Nai,Đồng Tháp,Gia Lai,Hà Tĩnh,Hưng Yên,Khánh Hòa,Lai Châu,Lâm Đồng,Lạng Sơn,Lào Cai,Nghệ An,Ninh Bình,Phú Thọ,' +
  'Quảng Ngãi,Quảng Ninh,Quảng Trị,Sơn La,Tây Ninh,Thái Nguyên,Thanh Hóa,Tuyên Quang,Vĩnh Long'

/**
 * The keys must match the names in `OLD_PROVINCES` exactly; a province without an entry gets
 * typical names.
 */
const CITY_DISTRICTS: Record<string, string> = {
  'Hà Nội': 'Quận Ba Đình,Quận Hoàn Kiếm,Quận Đống Đa,Quận Cầu Giấy,Quận Hai Bà Trưng,Quận Thanh Xuân,Quận Hà Đông',
  'Thành phố Hồ Chí Minh': 'Quận 1,Quận 3,Quận 7,Quận Bình Thạnh,Quận Phú Nhuận,Quận Tân Bình,Thành phố Thủ Đức',
  'Đà Nẵng': 'Quận Hải Châu,Quận Thanh Khê,Quận Sơn Trà,Quận Ngũ Hành Sơn,Quận Liên Chiểu,Huyện Hòa Vang',
}

/** Forms that ask for a district must do without one here. */
const WITHOUT_DISTRICTS = 'Hậu Giang'

const DISTRICTS = 'Châu Thành,Tân Phú,Yên Bình,Phú Hòa,Vĩnh Thạnh'.split(',')
const WARDS =
  'An Hòa,Bình Minh,Đông Sơn,Hòa Bình,Long Thành,Minh Khai,Nguyễn Du,Phú Cường,Quang Trung,Tân An,Trần Phú,Vĩnh Phúc'.split(
    ',',
  )

/**
 * Goes round the list from any starting point: for An Giang with id 6, four of the five districts
 * start at 6 % 5 = 1, which is Tân Phú. Names repeat only if `count` exceeds the length of the
 * list.
 */
const take = (names: string[], from: number, count: number) =>
  Array.from({ length: count }, (_, i) => names[(from + i) % names.length])

const place = (id: number, name: string, isNew: boolean, parents: Pick<Place, 'cityId' | 'districtId'> = {}): Place => {
  // Padding never shortens: 1 becomes `00001`, while the new ward 101000 keeps its six digits. The
  // letter before it in `areaCode` tells the schemes apart.
  const code = String(id).padStart(5, '0')
  return { id, name, code, areaCode: `${isNew ? 'N' : 'C'}${code}`, isNew, ...parents }
}

export const addresses = () => {
  const cities = [
    ...OLD_PROVINCES.split(',').map((name, i) => place(i + 1, name, false)),
    ...NEW_PROVINCES.split(',').map((name, i) => place(i + 101, name, true)),
  ]
  // A province left out here also has no wards, since the old wards are built from the districts.
  const districts = cities
    .filter((it) => !it.isNew && it.name !== WITHOUT_DISTRICTS)
    .flatMap((city) => {
      // Five names, the first being the provincial city. The id leaves room for ten districts per
      // province: the first of province 6 is 1000 + 6 * 10 = 1060.
      const typical = [`Thành phố ${city.name}`, ...take(DISTRICTS, city.id, 4).map((name) => `Huyện ${name}`)]
      const names = CITY_DISTRICTS[city.name]?.split(',') ?? typical
      return names.map((name, i) => place(1000 + city.id * 10 + i, name, false, { cityId: city.id }))
    })
  // Rural districts have communes and the others have urban wards, so Huyện Hòa Vang gets `Xã` and
  // Quận Ba Đình gets `Phường`.
  const wardKind = (parent: string) => (parent.startsWith('Huyện') ? 'Xã' : 'Phường')
  // Old wards know their district and their province, new ones only their province. District 1010
  // starts at 1010 % 12 = 2, so its first ward is Phường Đông Sơn with id 10100.
  const wards = [
    ...districts.flatMap(({ id, name, cityId }) =>
      take(WARDS, id, 4).map((ward, i) =>
        place(id * 10 + i, `${wardKind(name)} ${ward}`, false, { cityId, districtId: id }),
      ),
    ),
    ...cities
      .filter((it) => it.isNew)
      .flatMap(({ id }) => WARDS.map((ward, i) => place(id * 1000 + i, `Phường ${ward}`, true, { cityId: id }))),
  ]
  return { cities, districts, wards }
}
