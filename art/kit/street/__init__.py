"""What a street needs: houses and their shop fronts, furniture, wrecked vehicles and the signs on them."""
